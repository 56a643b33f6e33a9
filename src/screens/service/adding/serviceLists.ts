import type { ComponentType } from 'react';

import { RemoconService } from '@/screens/remocon/RemoconService';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

interface Props {
  category?: { id?: string };
}

/** What other features show in the place of a list of services. */
export const serviceLists: Partial<Record<string, ComponentType<Props>>> = {
  [DOMAIN_CONSTANT.SERVICE.TYPE.REMOCON]: RemoconService,
};
