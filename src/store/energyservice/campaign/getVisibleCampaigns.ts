import type { ContractInfo } from '@/api/appService';
import type { ElectricityContract } from '@/api/energyservice/electricityContract';

import type { VisibleCampaign } from './slice';

/** Nothing draws a campaign yet, so none is meant for anybody. */
export const getVisibleCampaigns = async (
  _campaigns: readonly object[],
  _contract: ElectricityContract | null,
  _mainContract: Partial<ContractInfo>,
  _customerIdInGroup?: string,
): Promise<VisibleCampaign[]> => [];
