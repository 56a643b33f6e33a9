import type { ComponentType } from 'react';

import { RemoconService } from '@/screens/remocon/RemoconService';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

interface Props {
  category?: { id?: string };
}

/** The categories whose list of services is a component of another feature. */
export const serviceLists: Partial<Record<string, ComponentType<Props>>> = {
  [DOMAIN_CONSTANT.SERVICE.TYPE.REMOCON]: RemoconService,
};
