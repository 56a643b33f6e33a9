import { env } from './env';
import { settings } from './settings';

export const ORVEL_API = 'OrvelAPI';
export const EXTERNAL_API = 'ExternalAPI';
export const SERVICE_API = 'ServiceAPI';

export type ApiName = typeof ORVEL_API | typeof EXTERNAL_API | typeof SERVICE_API;

/**
 * The current environment's servers. Read at each access, so a new environment applies from the
 * next request on.
 */
export const envMap = {
  get currentEnv() {
    return settings.environments[env.mode];
  },
  get storageBucket() {
    return envMap.currentEnv.storage.bucket;
  },
  get dermsStorageConfig() {
    return { url: envMap.currentEnv.dermsStorageUrl };
  },
  get apiEndpoint() {
    return envMap.currentEnv.orvelApiUrl;
  },
  apiName: ORVEL_API as ApiName,
  toEndpoint: (name: ApiName) =>
    ({
      [ORVEL_API]: envMap.currentEnv.orvelApiUrl,
      [EXTERNAL_API]: envMap.currentEnv.externalApiUrl,
      [SERVICE_API]: settings.serviceApi.url,
    })[name],
};

export const externalApiConfig = {
  get apiEndpoint() {
    return envMap.currentEnv.externalApiUrl;
  },
  apiName: EXTERNAL_API as ApiName,
};
