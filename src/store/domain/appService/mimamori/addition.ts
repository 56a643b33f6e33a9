import { call, put, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { BillAnswer, ContractInfo } from '@/api/appService';
import { NavigationService } from '@/platform/navigation';
import { toOperation } from '@/store/runtime/asyncReducers';
import { every, latest, on } from '@/store/runtime/flows';
import { sendTogether } from '@/store/runtime/sending';

import { closeDialog, showDialog } from '../../uiScreen/dialog';
import { isMaintenance } from '../answerStatus';
import { watchAskingScreen } from '../askingScreen';
import { billSlice } from '../bill/slice';
import { makeCustomerNo, toContractParams } from '../contract/customerNo';
import { fetchContractFlow, getContracts } from '../contract/slice';
import { appServiceDialogs } from '../dialogs';
import { findMemberHeaders, getMemberHeaders } from '../memberService';
import { mimamoriDialogs } from './dialogs';
import { mimamoriSelectors, mimamoriSlice } from './slice';

const { actions } = mimamoriSlice;

const checkAddition = {
  ...toOperation(billSlice.actions, 'fetchBillFlow'),
  *onFailure(error: unknown) {
    const { Maintenance, Error } = appServiceDialogs;
    yield* put(showDialog({ dialog: isMaintenance(error) ? Maintenance() : Error() }));
  },
};

/** Finds the contracts by which somebody can be watched over, and leads to their choice. */
const checkFlow = latest(checkAddition, function* () {
  const isStillThere = watchAskingScreen();
  const { id } = yield* select(mimamoriSelectors.mimamori);
  if (id) {
    yield* put(showDialog({ dialog: mimamoriDialogs.serviceAdditionFailure() }));
    return;
  }
  const contracts = yield* readContracts();
  const bills = yield* readBills(contracts);
  const available = contracts.filter((contract, index) => isCovered(contract, bills[index]));
  if (available.length) yield* put(actions.saveAvailableContracts(available));
  if (!isStillThere()) return;
  if (available.length) NavigationService.navigate('DeviceStack_SwitchingContract');
  else yield* put(showDialog({ dialog: mimamoriDialogs.areaNotCovered() }));
});

/** Whoever is quicker than the refresh of the home isn't told that there are no contracts. */
function* readContracts(): Generator<unknown, ContractInfo[]> {
  const known = yield* select(getContracts);
  if (known.length || !(yield* findMemberHeaders())) return known;
  yield* sendTogether(fetchContractFlow.request());
  return yield* select(getContracts);
}

/** One after the other, in the order of the contracts. One failure ends it. */
function* readBills(contracts: ContractInfo[]): Generator<unknown, BillAnswer[]> {
  const { fetchBillRequest, fetchBillSuccess, fetchBillFailure } = billSlice.actions;
  yield* put(fetchBillRequest());
  try {
    const bills: BillAnswer[] = [];
    for (const contract of contracts) {
      const headers = yield* getMemberHeaders();
      const query = toContractParams(contract);
      bills.push(
        yield* call(apiClients.appService.visualize.fetchVisualize, { ...headers }, query),
      );
    }
    yield* put(fetchBillSuccess(bills));
    return bills;
  } catch (error) {
    yield* put(fetchBillFailure(error));
    throw error;
  }
}

const USAGE_IS_KNOWN = '1';
/** Contracts whose rate can't be watched have a blank in the place of its code. */
const NO_RATE = ' ';

const isCovered = ({ jiyuka_ryokin_hanbetsu_code: rate }: ContractInfo, bill?: BillAnswer) =>
  bill?.electricity_usage_flag === USAGE_IS_KNOWN && rate !== NO_RATE;

const choiceFlow = latest(on(actions.saveSelectedContract), function* (customerNo) {
  const contracts = yield* select(getContracts);
  const chosen = contracts.find((contract) => makeCustomerNo(contract) === customerNo);
  if (chosen) yield* put(actions.saveTempContract(chosen));
  NavigationService.navigate('MimamoriTutorial');
});

const apologyFlow = every(on(actions.clickDialogConfirm), function* () {
  yield* put(closeDialog());
  NavigationService.navigate('Service');
});

/** The way to a new watch, up to its setting. */
export const additionFlows = [checkFlow, choiceFlow, apologyFlow];
