import type { ComponentType } from 'react';

import { RemoconService } from '@/screens/remocon/RemoconService';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

interface Props {
  category?: { id?: string };
}

/** Lists of services that are in other features, by category. */
export const serviceLists: Partial<Record<string, ComponentType<Props>>> = {
  [DOMAIN_CONSTANT.SERVICE.TYPE.REMOCON]: RemoconService,
};
