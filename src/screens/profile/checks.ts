import type { SiteAddress } from '@/api/site';
import type { ModalOptions } from '@/view/components/Dialog';

import { toAddressCheckModal, toInputRequiredModal } from './dialogs';
import type { ProfileValue } from './profileFields';

const ZIPCODE_LENGTH = 7;

interface Required {
  Nickname: string;
  birthYear?: ProfileValue;
  birthMonth?: ProfileValue;
  gender?: ProfileValue;
}

/** What is wrong with a form, one thing at a time, or nothing. */
export const findProblem = (
  required: Required,
  address: SiteAddress | null | undefined,
  onClose: () => void,
): ModalOptions | undefined => {
  const names = Object.keys(required) as (keyof Required)[];
  const missing = names.find((name) => !required[name]);
  if (missing) return toInputRequiredModal(missing, onClose);
  if (address?.zipcode?.length !== ZIPCODE_LENGTH)
    return toInputRequiredModal('Postal Code', onClose);
  return address.city ? undefined : toAddressCheckModal(onClose);
};
