import { useSelector } from 'react-redux';

import { useAppDispatch } from '@/store/hooks';
import { domain } from '@/store/domain';
import { energyservice } from '@/store/energyservice';
import type { DialogButton } from '@/store/runtime/dialog';
import { Dialog as EnergyServiceDialog } from '@/view/components/energyServiceComponents';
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

  const answer = ({ onPress, buttonAction, buttonActionParams = {} }: DialogButton) => {
    onPress?.({ dispatch });
    const action = buttonAction ?? domain.actions.uiScreen.dialog.cancel;
    dispatch(action(buttonActionParams as never));
  };

  return (
    <>
      <OverlayDialog dialog={dialog} onButton={answer} renderNamed={renderNamed} />
      <EnergyServiceDialog {...energyDialog} renderNamed={renderNamed} />
    </>
  );
};
