import { useState } from 'react';

import type { MimamoriOption } from '@/api/appService';
import { t } from '@/translations';
import { useDialogs } from '@/view/screen/useDialogs';

import { validateEmail } from './validateEmail';

type Addresses = MimamoriOption['mailToItems'];

const MOST = 3;

/** Who is told, and the address that is being typed. */
export const useMailAddresses = (stored: Addresses) => {
  const { tell } = useDialogs();
  const [addresses, setAddresses] = useState(stored);
  const [text, setText] = useState('');
  /** Keyboards that offer an address put a blank behind it. */
  const typed = text.trim();

  /** Nothing when the address is refused. It stays in the field then. */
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
      // Left there after it was refused as a second one, it would come back.
      if (addresses[position]?.address === typed) setText('');
    },
    /** With an address that was typed and not registered: whoever goes on means it too. */
    toAll: () => {
      const isKnown = !typed || addresses.some(({ address }) => address === typed);
      return isKnown ? addresses : register();
    },
  };
};

export type MailAddresses = ReturnType<typeof useMailAddresses>;
