import { t, type TextKey } from '@/translations';

import type { Notice } from './useDialogs';

/** What a form says about a field that can't stay empty. */
export const toInputRequired = (field: TextKey): Notice =>
  toNotice(field, 'Please fill in the required fields.');

/** The same for one that offers its answers. */
export const toChoiceRequired = (field: TextKey): Notice =>
  toNotice(field, 'Please choose the required fields.');

const toNotice = (field: TextKey, request: TextKey): Notice => ({
  type: 'error',
  title: `${t(field)} ${t('Not set')}`,
  content: t(request, { field: t(field) }),
});
