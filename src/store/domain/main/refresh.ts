import { call, put, race, select, take } from 'typed-redux-saga';

import { identity } from '@/api/clients';
import { latest } from '@/store/runtime/flows';
import { untilEnded } from '@/store/runtime/sending';

import { selector as siteSelectors } from '../../core/site/selectors';
import { bffSlice } from '../../energyservice/bff/slice';
import { contractSlice } from '../../energyservice/electricity/slice';
import { fetchContractFlow } from '../appService/contract/slice';
import { isSignInExpired } from '../appService/answerStatus';
import { refreshTokenErrorHandler } from '../appService/expiredSignIn';
import { fetchMimamoriFlow } from '../appService/mimamori/slice';
import { fetchPointCardFlow } from '../appService/pointInfo/slice';
import { fetchVisualizeFlow } from '../appService/visualize/slice';
import { fetchExternals } from '../externalService/external/actions';
import { updateMobileInfo } from '../mobileInfo/actions';
import { registerPush } from '../notification/type/push/actions';
import { fetchServices } from '../service/service/actions';
import { fetchWeather } from '../weather/actions';
import { fetchMain, type MainParameters } from './actions';
import { askHome } from './askHome';

const { fetchAppState } = bffSlice.actions;

/**
 * Brings everything up to date that the home tab and its neighbours show. Only a session that is
 * over ends it. The member is told then: nothing else would say why the cards grow old.
 */
export const refreshFlow = latest(
  { ...fetchMain, onFailure: refreshTokenErrorHandler },
  function* (parameters) {
    const refresh = call(refreshHome, parameters);
    yield* parameters?.isForce ? race([call(untilSessionIsOver), refresh]) : refresh;
    return parameters;
  },
);

/** Renews the tokens, for which the home doesn't wait. Ends with the session, by its error. */
function* untilSessionIsOver() {
  try {
    yield* call(identity.renewTokens);
  } catch (error) {
    if (isSignInExpired(error)) throw error;
  }
  yield* take(() => false);
}

/** One step after the other: later steps read what earlier ones have stored. */
function* refreshHome({
  isInit = false,
  isForce = false,
  forceRefresh = false,
}: MainParameters = {}) {
  const siteId = yield* select(siteSelectors.getSelectedSiteId);
  yield* askHome(fetchExternals.request());
  // The home's cards are built from both.
  yield* untilEnded(fetchAppState(), fetchMimamoriFlow.request());
  yield* untilEnded(fetchServices.request({ forceRefresh }));
  yield* put(contractSlice.actions.fetchContracts({}));
  yield* refreshAppServices();

  // At the start the phone registers as soon as it knows its token.
  if (!isInit) yield* put(registerPush.request());
  yield* put(fetchWeather.request({ siteId, isForce }));
  yield* put(updateMobileInfo.request({ isForce }));
}

/** The contracts come first: the bill is that of the contract that they settle. */
function* refreshAppServices() {
  yield* untilEnded(fetchContractFlow.request());
  yield* put(fetchContractFlow.request());
  yield* untilEnded(fetchVisualizeFlow.request(), fetchPointCardFlow.request());
}
