import { apiClients } from '@/api/apiClients';
import { configureApp, identity } from '@/api/clients';
import { settings } from '@/config/settings';
import { device } from '@/platform/device';
import { MemoryStorage } from '@/platform/identity/memoryStorage';

import { startCloud, type Cloud } from '../../../cloud';
import { toSettings } from '../../../cloud/settings';
import { createAppStore } from '../createAppStore';
import { domain } from '../domain';

import { WAIT_TIMEOUT } from './waitTimeout';

declare const originalfetch: typeof fetch;

// The framework puts the phone's client in the place of the real one.
globalThis.fetch = originalfetch;

/** Every action that passes the next stores. */
export const recordActions = () => {
  const actions: { type: string; payload?: unknown }[] = [];
  jest.spyOn(domain.reducers, 'namespace').mockImplementation(((_: unknown, action: never) => {
    actions.push(action);
    return 'domain';
  }) as never);
  return actions;
};

/** Does to the phone what the utility's page does. */
export const leaveSignedIn = async (cloud: Cloud, login: string) => {
  await device.loadUniqueId();
  const account = Object.values(cloud.store.accounts).find((one) => one.login === login)!;
  const { email } = await apiClients.userInitial.lumadexSignUp({
    device_unique_id: device.uniqueId,
    access_token: `member-${account.sub}`,
    web_view_id: account.webViewId,
  });
  await identity.signIn(email, settings.identityPasswordPrefix + account.webViewId);
};

/** Makes the app's clients talk to a cloud of the test's own. */
export const talkTo = (cloud: Cloud) => {
  Object.assign(settings, toSettings(cloud.url));
  configureApp('production');
};

/** A cloud for the tests of one file, and members who sign in to a store as new as their phone. */
export const withCloud = () => {
  let cloud: Cloud;
  const phones: ReturnType<typeof createAppStore>[] = [];
  const switchOff = async ({ flows, persistence }: (typeof phones)[number]) => {
    flows.cancel();
    await persistence.flush();
  };

  beforeAll(async () => {
    // Flows go on by themselves, and screens draw what comes, after a test has seen what it waits for.
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
    cloud = await startCloud();
    talkTo(cloud);
  });
  beforeEach(async () => {
    // What an earlier phone still has to write would be found by the next one.
    await Promise.all(phones.splice(0).map(switchOff));
    cloud.reset();
    MemoryStorage.clear();
    localStorage.clear();
  });
  afterAll(async () => {
    await Promise.all(phones.map(switchOff));
    await cloud.stop();
    // What was on its way ends here, not in the next file.
    await new Promise((resolve) => setTimeout(resolve, 100));
  });

  return {
    get cloud() {
      return cloud;
    },
    /** What the cloud was asked, as "GET /sites"; the identity service by its operations. */
    getRequests: () =>
      cloud
        .requests()
        .filter(({ api }) => !['storage', 'identity-pool'].includes(api))
        .map(({ api, method, path, headers }) =>
          api === 'identity'
            ? String(headers['x-amz-target']).replace(/.*[.]/, '')
            : `${method} ${path}`,
        ),
    signIn: async (login: string) => {
      await leaveSignedIn(cloud, login);
      const phone = createAppStore();
      phones.push(phone);
      const { store, persistence } = phone;
      await persistence.restored;
      await store.dispatch(domain.actions.init.fetchInit.request());
      cloud.clearRequests();
      return store;
    },
  };
};

/** Settles when something that nobody awaits has happened. */
export const until = async (check: () => unknown) => {
  const end = Date.now() + WAIT_TIMEOUT;
  while (!check()) {
    if (Date.now() > end) throw new Error(`Never came: ${check}`);
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
};
