import { APP_CONSTANT } from '@/config/constants';
import { HttpError } from '@/platform/rest';

export const codeOf = (error: unknown) =>
  error instanceof HttpError
    ? (error.response.data as { code?: unknown } | undefined)?.code
    : undefined;

/** Whether the device is already registered, in this or another home. */
export const isTaken = (error: unknown) =>
  codeOf(error) === APP_CONSTANT.DEVICE.REGISTER_ERROR.REGISTERING_DEVICE_ERROR;
