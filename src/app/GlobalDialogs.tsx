import { useSelector } from 'react-redux';

import { useAppDispatch } from '@/store/hooks';
import { domain } from '@/store/domain';
import { energyservice } from '@/store/energyservice';
import type { DialogButton } from '@/store/runtime/dialog';
import { OverlayDialog } from '@/view/components/OverlayDialog';

import { dialogContents } from './dialogContents';

const renderNamed = (name: string, props: Record<string, unknown> = {}) => {
  const Content = dialogContents[name];
  return Content ? <Content {...props} /> : null;
};

/** The two dialogs that flows show: the app's own, and the energy service's. */
export const GlobalDialogs = () => {
  const dispatch = useAppDispatch();
  const dialog = useSelector(domain.selectors.uiScreen.dialog.dialogProps);
  const energyDialog = useSelector(energyservice.selectors.ui.dialog.dialogProps);
  const screen = useSelector(domain.selectors.ui.getCurrentScreen);

  const answer = ({ onPress, buttonAction, buttonActionParams = {} }: DialogButton) => {
    onPress?.({ dispatch });
    const action = buttonAction ?? domain.actions.uiScreen.dialog.cancel;
    dispatch(action(buttonActionParams as never));
  };

  const { closeDialog, cancel } = energyservice.actions.ui.dialog;
  const answerEnergy = ({ onPress, buttonAction, buttonActionParams = {} }: DialogButton) => {
    if (!buttonAction && !onPress) {
      dispatch(cancel());
      return;
    }
    // Closed first: what follows may show the next dialog.
    dispatch(closeDialog());
    if (buttonAction) dispatch(buttonAction(buttonActionParams as never));
    else onPress?.({ dispatch });
  };
  const { showAllowedScreens = [] } = energyDialog;
  const isAllowed = !showAllowedScreens.length || showAllowedScreens.includes(screen ?? '');

  return (
    <>
      <OverlayDialog dialog={dialog} onButton={answer} renderNamed={renderNamed} />
      {isAllowed ? (
        <OverlayDialog dialog={energyDialog} onButton={answerEnergy} renderNamed={renderNamed} />
      ) : null}
    </>
  );
};
