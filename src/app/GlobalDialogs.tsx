import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useAppDispatch } from '@/store/hooks';
import { domain } from '@/store/domain';
import { energyservice } from '@/store/energyservice';
import type { DialogButton, DialogProps } from '@/store/runtime/dialog';
import { Dialog as EnergyServiceDialog } from '@/view/components/energyServiceComponents';
import { OverlayDialog } from '@/view/components/OverlayDialog';

import { dialogContents } from './dialogContents';

const renderNamed = (name: string, props: Record<string, unknown> = {}) => {
  const Content = dialogContents[name];
  return Content ? <Content {...props} /> : null;
};

/** The start has no time for a dialog that isn't there yet. Once shown, it stays to fade out. */
const useWasShown = (visible = false) => {
  const [wasShown, setWasShown] = useState(visible);
  if (visible && !wasShown) setWasShown(true);
  return wasShown || visible;
};

/** While a shop looks at a coupon, whatever the app has to say waits. */
const useDialog = (): DialogProps => {
  const dialog = useSelector(domain.selectors.uiScreen.dialog.dialogProps);
  const screen = useSelector(domain.selectors.ui.getCurrentScreen);
  return screen === 'Coupon_SuccessPointExchange' ? {} : dialog;
};

/** The two dialogs that flows show: the app's own, and the energy service's. */
export const GlobalDialogs = () => {
  const dispatch = useAppDispatch();
  const dialog = useDialog();
  const energyDialog = useSelector(energyservice.selectors.ui.dialog.dialogProps);

  const wasShown = useWasShown(dialog.visible);
  const wasEnergyShown = useWasShown(energyDialog.visible);

  const answer = ({ onPress, buttonAction, buttonActionParams = {} }: DialogButton) => {
    onPress?.({ dispatch });
    const action = buttonAction ?? domain.actions.uiScreen.dialog.cancel;
    dispatch(action(buttonActionParams as never));
  };

  return (
    <>
      {wasShown ? (
        <OverlayDialog dialog={dialog} onButton={answer} renderNamed={renderNamed} />
      ) : null}
      {wasEnergyShown ? <EnergyServiceDialog {...energyDialog} renderNamed={renderNamed} /> : null}
    </>
  );
};
