import { isOwnPage, toOrigin } from '@/platform/linking/guard';

type Report = Pick<MessageEvent<unknown>, 'data' | 'origin'>;

/** The address that the pages of a sealed frame report: the seal takes their origin from them. */
export const readReportedAddress = ({ data }: Pick<Report, 'data'>): string | null => {
  const { type, url } = (data ?? {}) as { type?: unknown; url?: unknown };
  return type === 'lumadex:navigate' && typeof url === 'string' ? url : null;
};

/**
 * The address that a page in a frame reports. A page speaks only for itself, and only pages of the
 * address that was opened, or of the utility, are heard.
 */
export const readPageAddress = ({ data, origin }: Report, opened: string): string | null => {
  const url = readReportedAddress({ data });
  if (url === null || toOrigin(url) !== origin) return null;
  return toOrigin(opened) === origin || isOwnPage(origin) ? url : null;
};
