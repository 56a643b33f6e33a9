import { settings } from './settings';

export const ENV_TYPE = { dev: 'dev', test: 'test', production: 'production' } as const;

export type EnvMode = keyof typeof ENV_TYPE;

export const APP_ID = settings.appId;

const isMode = (mode: string): mode is EnvMode => Object.hasOwn(ENV_TYPE, mode);

let current: EnvMode = 'production';

const {
  forTesters = false,
  uiMode = false,
  uiDebug = false,
  isMockMode = false,
  isModelMockMode = false,
  isDevMode = false,
} = settings;

/** The current environment, which determines the servers, and the development switches. */
export const env = {
  get mode(): EnvMode {
    return current;
  },
  set mode(mode: string) {
    if (!isMode(mode)) throw new Error(`'${mode}' environment is not allowed`);
    current = mode;
  },
  forTesters,
  uiMode,
  uiDebug,
  isMockMode,
  isModelMockMode,
  isDevMode,
  isStoryBookMode: false,
};
