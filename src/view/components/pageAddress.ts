import { settings } from '@/config/settings';

const toOrigin = (address: unknown): string | null => {
  try {
    const { origin } = new URL(String(address));
    // What has no origin of its own says "null", and would match all others of its kind.
    return origin === 'null' ? null : origin;
  } catch {
    return null;
  }
};

/** Whose pages the app knows: the utility's own, and the place where sign-ins end. */
const knownOrigins = () =>
  [
    settings.signInRedirectUrl,
    settings.supportSiteUrl,
    settings.guidanceUrl,
    ...Object.values(settings.environments).flatMap(({ memberSite }) => [
      memberSite.webUrl,
      memberSite.docUrl,
    ]),
  ].map(toOrigin);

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
  return [toOrigin(opened), ...knownOrigins()].includes(origin) ? url : null;
};
