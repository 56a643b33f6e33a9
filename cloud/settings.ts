import local from '../settings.local.json';
import type { Settings } from '../src/config/settings';

/** The app's settings for a cloud that runs at the given origin. */
export const toSettings = (origin: string): Settings => {
  const { $environment: environment, ...rest } = local;
  const at = (value: unknown, mode: string) =>
    JSON.parse(JSON.stringify(value).replaceAll('$cloud', origin).replaceAll('$mode', mode));
  return {
    ...at(rest, ''),
    environments: {
      dev: at(environment, 'dev'),
      test: at(environment, 'test'),
      production: at(environment, 'production'),
    },
  };
};
