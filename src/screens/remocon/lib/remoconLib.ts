import { REMOCON_CONSTANT } from '@/store/domain/service/remocon/categories';
import { toControlDeviceIds } from '@/store/domain/service/remocon/controllers';

import * as lookups from './helper';
import * as remocon from './remocon';
import * as sender from './sender';

/** Everything about the codes of remotes. */
export const remoconLib = {
  constant: REMOCON_CONSTANT,
  remocon,
  helper: { ...lookups, toControlDeviceIds },
  sender,
};
