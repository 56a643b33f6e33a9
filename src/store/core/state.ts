import type { DataState } from './data/state';
import type { DeviceState } from './device/state';
import type { SiteState } from './site/state';
import type { UserState } from './user/module';

export interface CoreState {
  namespace: string;
  user: UserState;
  site: SiteState;
  device: DeviceState;
  data: DataState;
}

export interface CoreRoot {
  core: CoreState;
}
