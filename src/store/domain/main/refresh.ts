import { call, fork, put, select } from 'typed-redux-saga';

import { identity } from '@/api/clients';
import { latest } from '@/store/runtime/flows';
import { untilEnded } from '@/store/runtime/sending';

import { selector as siteSelectors } from '../../core/site/selectors';
import { bffSlice } from '../../energyservice/bff/slice';
import { contractSlice } from '../../energyservice/electricity/slice';
import { fetchContractFlow } from '../appService/contract/slice';
import { refreshTokenErrorHandler } from '../appService/expiredSignIn';
import { fetchMimamoriFlow } from '../appService/mimamori/slice';
import { fetchPointCardFlow } from '../appService/pointInfo/slice';
import { fetchVisualizeFlow } from '../appService/visualize/slice';
import { fetchExternals } from '../externalService/external/actions';
import { updateMobileInfo } from '../mobileInfo/actions';
import { registerPush } from '../notification/type/push/actions';
import { fetchServices } from '../service/service/actions';
import { fetchWeather } from '../weather/actions';
import { fetchMain } from './actions';

const { fetchAppState } = bffSlice.actions;

/**
 * Brings everything up to date that the home tab and its neighbours show, one step after the other:
 * later steps read what earlier ones have stored. Only a session that can't be renewed ends it.
 */
export const refreshFlow = latest(fetchMain, function* (parameters) {
  const { isInit = false, isForce = false, forceRefresh = false } = parameters ?? {};
  const siteId = yield* select(siteSelectors.getSelectedSiteId);
  if (isForce) yield* refreshSession();

  yield* untilEnded(fetchExternals.request());
  // The home's cards are built from both.
  yield* untilEnded(fetchAppState(), fetchMimamoriFlow.request());
  yield* untilEnded(fetchServices.request({ forceRefresh }));
  yield* put(contractSlice.actions.fetchContracts({}));
  yield* refreshAppServices();

  // At the start the phone registers as soon as it knows its token.
  if (!isInit) yield* put(registerPush.request());
  yield* put(fetchWeather.request({ siteId, isForce }));
  yield* put(updateMobileInfo.request({ isForce }));
  return parameters;
});

/** A member whose session is over is told: nothing else would say why the cards grow old. */
function* refreshSession() {
  try {
    yield* call(identity.refreshUser);
  } catch (error) {
    yield* fork(refreshTokenErrorHandler, error);
    throw error;
  }
}

/** The contracts come first: the bill is that of the contract that they settle. */
function* refreshAppServices() {
  yield* untilEnded(fetchContractFlow.request());
  yield* put(fetchContractFlow.request());
  yield* untilEnded(fetchVisualizeFlow.request(), fetchPointCardFlow.request());
}
