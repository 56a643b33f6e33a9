import { t, type TextKey } from '@/translations';

import type { Notice } from './useAsk';

/** What a form says about a field that can't stay empty. */
export const toInputRequired = (field: TextKey): Notice => ({
  type: 'error',
  title: `${t(field)} ${t('Not set')}`,
  content: t('Please fill in the required fields.', { field: t(field) }),
});
