import { t } from '@/translations';

/** The error message, with the code that members tell the support. */
export const toUnexpectedFailure = (code?: string) =>
  t('An unexpected error has occurred. Please try after a while.', {
    code: code ? t('Error code', { code }) : '',
  });
