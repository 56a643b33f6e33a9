import { t } from '@/translations';

/** Members tell the code to the support, when there is one. */
export const toUnexpectedFailure = (code?: string) =>
  t('An unexpected error has occurred. Please try after a while.', {
    code: code ? t('Error code', { code }) : '',
  });
