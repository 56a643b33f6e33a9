import { APP_CONSTANT } from '@/config/constants';
import { HttpError } from '@/platform/rest';

/** The platform's own number for what went wrong. */
export const codeOf = (error: unknown) =>
  error instanceof HttpError
    ? (error.response.data as { code?: unknown } | undefined)?.code
    : undefined;

/** Another home has the device. */
export const isTaken = (error: unknown) =>
  codeOf(error) === APP_CONSTANT.DEVICE.REGISTER_ERROR.REGISTERING_DEVICE_ERROR;
