import { coreApi } from '@/api/coreApi';

import { coreAddressModule } from './address/module';
import { CORE_CONSTANT } from './constant';
import { coreDataModule } from './data/module';
import { firmwareSelectors } from './device/firmware';
import { coreDeviceModule } from './device/module';
import { coreSiteModule } from './site/module';
import { coreUserModule } from './user/module';

/** The member, the homes, their devices and what these measure. */
export const core = {
  api: coreApi,
  constant: CORE_CONSTANT,
  reducers: {
    namespace: () => 'core',
    user: coreUserModule.reducer,
    site: coreSiteModule.reducer,
    device: coreDeviceModule.reducer,
    data: coreDataModule.reducer,
  },
  actions: {
    user: coreUserModule.action,
    site: coreSiteModule.action,
    device: coreDeviceModule.action,
    data: coreDataModule.action,
    address: coreAddressModule.action,
  },
  sagas: [
    ...coreUserModule.saga,
    ...coreSiteModule.saga,
    ...coreDeviceModule.saga,
    ...coreDataModule.saga,
    ...coreAddressModule.saga,
  ],
  sagaMap: { site: coreSiteModule.sagaMap },
  selectors: {
    user: coreUserModule.selector,
    site: coreSiteModule.selector,
    device: { ...coreDeviceModule.selector, ...firmwareSelectors },
    data: coreDataModule.selector,
  },
};
