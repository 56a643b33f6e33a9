import type { Method } from '@/platform/rest';

import {
  mockAppState,
  mockCampaign,
  mockDrDemands,
  mockElectricityContracts,
  mockEnergyServiceUser,
} from './energyService';
import { mockHome } from './home';
import { mockContract, mockPointBalance, mockVisualize, mockWeblink } from './memberService';
import { mockCoupons, mockMimamori } from './platform';

/** The responses by method and path. `*` stands for one segment. */
const responses: [request: string, response: object][] = [
  ['GET /derms/users/*', mockEnergyServiceUser.user],
  ['GET /derms/dr/history', mockDrDemands.fetchDrDemands],
  ['PATCH /derms/dr/history/*/accept', mockDrDemands.acceptDrDemand],
  ['GET /derms/elec/contract', mockElectricityContracts.mockFetchElectricityContract],
  ['GET /derms/bff/corvane/appstate', mockAppState.fetchAppstate],
  ['GET /derms/campaigns/*/detail', mockCampaign.mockFetchCampaignDetail],
  ['PATCH /derms/campaigns/*/readAt/popup', mockCampaign.mockUpsertPopupReadAt],
  ['PATCH /derms/campaigns/*/readAt/detail', mockCampaign.mockUpsertDetailReadAt],
  ['PATCH /derms/campaigns/*/apply', mockCampaign.mockUpsertCampaignApply],
  ['GET /app/corvane/lumadex/sites/*/home', mockHome],
  ['GET /proxy/corvane_lumadex/contract_index', mockVisualize],
  ['GET /proxy/corvane_lumadex/point_balances', mockPointBalance],
  ['GET /proxy/corvane_lumadex/web_screen', mockWeblink],
  ['GET /proxy/corvane_lumadex/user_view_contracts', mockContract.contract_list],
  ['GET /proxy/corvane_lumadex/contract_info', mockContract.contract_info],
  ['GET /sites/*/gift/gifts', mockCoupons.coupons],
  ['GET /sites/*/gift/gifts/*', mockCoupons.coupon],
  ['GET /sites/*/gift/check', mockCoupons.check],
  ['GET /sites/*/gift/history', mockCoupons.history],
  ['POST /sites/*/gift/*', mockCoupons.exchangeCoupon],
  ['GET /sites/*/customs', mockMimamori.mimamoriList],
  ['POST /sites/*/customs', mockMimamori.mimamori],
  ['PUT /sites/*/customs/*', mockMimamori.mimamori],
  ['DELETE /sites/*/customs/*', mockMimamori.mimamoriDelete],
];

const table = responses.map(
  ([request, response]) => [new RegExp(`^${request.replaceAll('*', '[^/]+')}$`), response] as const,
);

/** Returns the example for a request, or undefined if the request has to be sent. */
export const findExampleResponse = (method: Method, path: string) =>
  table.find(([request]) => request.test(`${method} ${path}`))?.[1];
