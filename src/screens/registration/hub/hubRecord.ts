import { t } from '@/translations';

import type { RegistrationParams } from '../routes';

/** The record of this hub, if the home has one by now: a try that broke off may have left it. */
export const getDeviceId = (
  { deviceId, device }: Pick<RegistrationParams, 'deviceId' | 'device'>,
  hubs: readonly { id: string; macAddress?: string }[],
) => deviceId || hubs.find(({ macAddress }) => macAddress === device?.macAddress)?.id;

/** Members tell the code to the support, when there is one. */
export const toUnexpectedFailure = (code?: string) =>
  t('An unexpected error has occurred. Please try after a while.', {
    code: code ? t('Error code', { code }) : '',
  });
