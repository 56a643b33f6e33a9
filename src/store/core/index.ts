import { coreApi } from '@/api/coreApi';
import { toNamespace } from '@/store/runtime/modules';

import { coreAddressModule } from './address/module';
import { CORE_CONSTANT } from './constant';
import { coreDataModule } from './data/module';
import { coreDeviceModule } from './device/module';
import { coreSiteModule } from './site/module';
import { coreUserModule } from './user/module';

/** The member, the homes, their devices and what these measure. */
export const core = {
  api: coreApi,
  constant: CORE_CONSTANT,
  sagaMap: { site: coreSiteModule.sagaMap },
  ...toNamespace('core', {
    user: coreUserModule,
    site: coreSiteModule,
    device: coreDeviceModule,
    data: coreDataModule,
    address: coreAddressModule,
  }),
};
