import { bffApi } from './bff';
import { campaignApi } from './campaign';
import { drApi } from './dr';
import { electricityContractApi } from './electricityContract';
import { userApi } from './user';

/** The clients of the energy service. Each call names the member in its headers. */
export const energyserviceApi = {
  user: userApi,
  dr: drApi,
  electricityContract: electricityContractApi,
  bff: bffApi,
  campaign: campaignApi,
} as const;
