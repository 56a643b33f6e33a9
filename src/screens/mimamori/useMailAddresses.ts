import { useState } from 'react';

import type { MimamoriOption } from '@/api/appService';
import { t } from '@/translations';
import { useDialogs } from '@/view/screen/useDialogs';

import { validateEmail } from './validateEmail';

type Addresses = MimamoriOption['mailToItems'];

const MOST = 3;

/** The receivers of the notifications, and the text in the field for a new one. */
export const useMailAddresses = (stored: Addresses) => {
  const { tell } = useDialogs();
  const [addresses, setAddresses] = useState(stored);
  const [text, setText] = useState('');
  /** Keyboards that suggest an address add a space after it. */
  const typed = text.trim();

  /** Adds the typed address, and returns the list. Leaves an invalid one in the field. */
  const register = (): Addresses | undefined => {
    if (!validateEmail(typed, addresses)) {
      void tell({
        type: 'error',
        title: t('Registration failure'),
        content: t('The registered e-mail address is duplicated or the input format is incorrect.'),
      });
      return undefined;
    }
    const all = [...addresses, { address: typed }];
    setAddresses(all);
    setText('');
    return all;
  };

  return {
    addresses,
    text,
    isFull: addresses.length >= MOST,
    setText,
    register,
    remove: (position: number) => {
      setAddresses(addresses.filter((_, index) => index !== position));
      // Clears the field if it has the same address, which `toAll` would add again.
      if (addresses[position]?.address === typed) setText('');
    },
    /** Returns the list, with an address that was typed but not added yet. */
    toAll: () => {
      const isKnown = !typed || addresses.some(({ address }) => address === typed);
      return isKnown ? addresses : register();
    },
  };
};

export type MailAddresses = ReturnType<typeof useMailAddresses>;
