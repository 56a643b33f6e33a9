import { useSelector } from 'react-redux';

import { UpdateAppDialogHost } from '@/screens/common/appDialogs/UpdateAppDialog';
import { core } from '@/store/core';
import { energyservice } from '@/store/energyservice';
import { checkSiteAuthorization } from '@/view/components/siteAuthorization';

import { ProfileDialog } from './ProfileDialog';

/** Only one of the home's dialogs shows at a time: the first that has something to say. */
export const ServiceDialogs = () => {
  const showForceUpdateDialog = useSelector(energyservice.selectors.bff.showForceUpdateDialog);
  const site = useSelector(core.selectors.site.getSelectedSite);
  // Who may not change the profile isn't asked to.
  const lacksProfile = !site.attribute?.carType && checkSiteAuthorization({ site }).update;
  const dialogs = [
    { isVisible: showForceUpdateDialog, Dialog: UpdateAppDialogHost },
    { isVisible: lacksProfile, Dialog: ProfileDialog },
  ];
  const first = dialogs.find(({ isVisible }) => isVisible);
  return first ? <first.Dialog /> : null;
};
