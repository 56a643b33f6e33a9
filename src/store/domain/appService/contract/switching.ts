import { put, select, take } from 'typed-redux-saga';

import { NavigationService } from '@/platform/navigation';
import type { DialogProps } from '@/store/runtime/dialog';
import { latest, on } from '@/store/runtime/flows';
import { t } from '@/translations';

import { selector as siteSelectors } from '../../../core/site/selectors';
import { askConfirm, cancel, confirm, showDialog } from '../../uiScreen/dialog';
import { appServiceDialogs } from '../dialogs';
import { makeCustomerNo } from './customerNo';
import { displaySettingSlice } from './displaySetting';
import { getContracts } from './slice';

export const contractSwitchingDialogs = {
  switchingConfirm: (): DialogProps => ({
    visible: true,
    type: 'INFO',
    title: t('Contract information display switching'),
    content: t(
      'Change the contract information to be displayed. If you like, please press Change.',
    ),
    buttons: [{ label: t('Cancel') }, { label: t('Edit'), buttonAction: confirm }],
  }),
  switchingSuccess: (): DialogProps => ({
    visible: true,
    type: 'OK',
    title: t('Successful display switching'),
    content: t('The contract information to be displayed has been changed.'),
    buttons: [{ label: t('Go to Home') }],
  }),
  contractHelp: (): DialogProps => ({
    visible: true,
    type: '',
    title: t('Contract information display switching'),
    content: { component: 'ContractHelp' },
    buttons: [{ label: t('Close up') }],
  }),
};

const { displaySettingFlow, displaySettingSave } = displaySettingSlice.actions;

/** Asks the member, shows another contract on the home tab, and opens that tab. */
export const switchingFlow = latest(on(displaySettingFlow), function* (customerNo) {
  if (!(yield* askConfirm(contractSwitchingDialogs.switchingConfirm()))) return;

  const siteId = yield* select(siteSelectors.getSelectedSiteId);
  const contracts = yield* select(getContracts);
  const contractList = contracts.filter((contract) => makeCustomerNo(contract) === customerNo);
  if (!siteId || !contractList.length) {
    yield* put(showDialog({ dialog: appServiceDialogs.Error() }));
    return;
  }
  yield* put(displaySettingSave({ siteId, contractList }));
  yield* put(showDialog({ dialog: contractSwitchingDialogs.switchingSuccess() }));
  yield* take(cancel.type);
  NavigationService.navigate('Service');
});
