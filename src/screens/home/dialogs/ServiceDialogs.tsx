import { useSelector } from 'react-redux';

import { CampaignDialogList } from '@/screens/campaign/popups/CampaignDialogList';
import { PaypayGiftDialog } from '@/screens/common/appDialogs/PaypayGiftDialog';
import { UpdateAppDialogHost } from '@/screens/common/appDialogs/UpdateAppDialog';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { energyservice } from '@/store/energyservice';
import { LowPriorityDialogs } from '@/view/components/Portal';
import { checkSiteAuthorization } from '@/view/components/siteAuthorization';

import { ProfileDialog } from './ProfileDialog';

/** The short form of the profile, which some homes have. It doesn't ask for what is missed here. */
const SHORT_FORM = 'UserSetting_orvel3';

/** The app's own dialog, above every screen, tells of what is paid. The home's wait for it. */
const PaidExchange = () => null;

/** Only one of the home's dialogs shows at a time: the first that has something to say. */
export const ServiceDialogs = () => {
  const hasPaidExchange = useSelector(domain.selectors.appService.coupon.records.hasNews);
  const showForceUpdateDialog = useSelector(energyservice.selectors.bff.showForceUpdateDialog);
  const hasPopups = useSelector(energyservice.selectors.campaign.hasPopups);
  const site = useSelector(core.selectors.site.getSelectedSite);
  // Who can't complete the profile isn't asked to.
  const lacksProfile =
    !site.attribute?.carType &&
    checkSiteAuthorization({ site }).update &&
    site.feature?.screen?.customScreen?.UserSetting !== SHORT_FORM;
  const dialogs = [
    { isVisible: hasPaidExchange, Dialog: PaidExchange },
    { isVisible: showForceUpdateDialog, Dialog: UpdateAppDialogHost },
    { isVisible: lacksProfile, Dialog: ProfileDialog },
    { isVisible: hasPopups, Dialog: CampaignDialogList },
  ];
  const first = dialogs.find(({ isVisible }) => isVisible);
  // It has one more question when its announcement has gone, and so it stays.
  return <LowPriorityDialogs>{first ? <first.Dialog /> : <PaypayGiftDialog />}</LowPriorityDialogs>;
};
