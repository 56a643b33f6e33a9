import type { ComponentType } from 'react';

import { RemoconService } from '@/screens/remocon/RemoconService';
import { domain } from '@/store/domain';

interface Props {
  category?: { id?: string };
}

/** What other features show in the place of a list of services. */
export const serviceLists: Partial<Record<string, ComponentType<Props>>> = {
  [domain.constant.SERVICE.TYPE.REMOCON]: RemoconService,
};
