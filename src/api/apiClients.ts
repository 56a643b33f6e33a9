import { appServiceApi } from './appService';
import { contactsApi } from './contacts';
import { dataApi } from './data';
import { deviceActionApi } from './deviceAction';
import { enertalkApi } from './enertalk';
import { externalApi } from './external';
import { noritzClient } from './noritz';
import { notificationApi } from './notification';
import { pointApi } from './point';
import { purposeClient } from './purpose';
import { remoconApi, remoconHistoryApi } from './remocon';
import { ruleApi, ruleTemplateApi } from './rule';
import { sampleApi } from './sample';
import { serviceApi } from './service';
import { sharedSiteApi } from './sharedSite';
import { sonyMflApi } from './sonyMfl';
import { storageApi } from './storage';
import { tamsenEnergyApi } from './tamsenEnergy';
import { termsApi } from './terms';
import { timelineApi } from './timeline';
import { userChangeIdApi } from './userChangeId';
import { userConfirmApi } from './userConfirm';
import { userInitialApi } from './userInitial';
import { weatherApi } from './weather';

/** Most API clients. More are in `coreApi` and `energyserviceApi`. */
export const apiClients = {
  storage: storageApi,
  userInitial: userInitialApi,
  userChangeId: userChangeIdApi,
  rule: ruleApi,
  ruleTemplate: ruleTemplateApi,
  remocon: remoconApi,
  remoconHistory: remoconHistoryApi,
  notification: notificationApi,
  external: externalApi,
  enertalk: enertalkApi,
  tamsenEnergy: tamsenEnergyApi,
  sonyMfl: sonyMflApi,
  noritz: noritzClient,
  purpose: purposeClient,
  timeline: timelineApi,
  weather: weatherApi,
  sharedSite: sharedSiteApi,
  terms: termsApi,
  contacts: contactsApi,
  service: serviceApi,
  deviceAction: deviceActionApi,
  data: { fetchRealtime: dataApi.fetchRealtime },
  point: pointApi,
  userConfirm: userConfirmApi,
  sample: sampleApi,
  appService: appServiceApi,
} as const;
