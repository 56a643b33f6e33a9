import { SESSION_OVER } from '@/platform/identity';

import { DOMAIN_CONSTANT } from '../constant';

const { ERROR_CODE, HTTP_STATUS_CODE } = DOMAIN_CONSTANT;

/** The status with which a server refused; nothing when there was no answer. */
const statusOf = (error: unknown) =>
  (error as { response?: { status?: number } } | undefined)?.response?.status;

/** The utility's systems rest every night, and say so. */
export const isMaintenance = (error: unknown) =>
  statusOf(error) === ERROR_CODE.APP_SERVICE_EXTERNAL_API.MAINTENANCE;

/** The utility has forgotten the member, or the app's own session is over. */
export const isSignInExpired = (error: unknown) =>
  statusOf(error) === HTTP_STATUS_CODE.UNAUTHORIZED ||
  (error as { code?: string } | undefined)?.code === SESSION_OVER;
