import { isOwnPage, toOrigin } from '@/platform/linking/guard';

type Report = Pick<MessageEvent<unknown>, 'data' | 'origin'>;

/** The address that a page in a sandboxed frame reports. Such pages have no origin to check. */
export const readReportedAddress = ({ data }: Pick<Report, 'data'>): string | null => {
  const { type, url } = (data ?? {}) as { type?: unknown; url?: unknown };
  return type === 'lumadex:navigate' && typeof url === 'string' ? url : null;
};

/**
 * The address that a page in a frame reports. Null unless it has the page's own origin, and the
 * page is from the opened site or from the utility.
 */
export const readPageAddress = ({ data, origin }: Report, opened: string): string | null => {
  const url = readReportedAddress({ data });
  if (url === null || toOrigin(url) !== origin) return null;
  return toOrigin(opened) === origin || isOwnPage(origin) ? url : null;
};
