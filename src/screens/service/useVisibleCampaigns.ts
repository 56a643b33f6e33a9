import isSame from 'fast-deep-equal';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { energyservice } from '@/store/energyservice';
import { getVisibleCampaigns } from '@/store/energyservice/campaign/getVisibleCampaigns';
import { useAppDispatch } from '@/store/hooks';
import { dateTime } from '@/translations';

const { bff, campaign, electricity } = energyservice.selectors;

/** Judges the campaigns anew whenever something has changed on which their visibility depends. */
export const useVisibleCampaigns = () => {
  const dispatch = useAppDispatch();
  const campaigns = useSelector(bff.campaignHistory, isSame);
  const mainContract = useSelector(
    domain.selectors.appService.visualize.displaySetting.displaySetting,
    isSame,
  );
  const contracts = useSelector(electricity.contract.contracts, isSame);
  const { customerIdInGroup } = useSelector(core.selectors.site.getSelectedSite);
  const requestedAt = useSelector(campaign.forceRenderRequestedAt);
  // What was closed for a day comes back with the next one.
  const today = dateTime().format('YYYYMMDD');

  useEffect(() => {
    if (!campaigns) return;
    const { kyokyuchiten_tokutei_bango: place } = mainContract;
    const contract = contracts.find(({ locationId }) => locationId === place) ?? null;
    let isLatest = true;
    getVisibleCampaigns(campaigns, contract, mainContract, customerIdInGroup)
      .then((visible) => {
        if (isLatest) dispatch(energyservice.actions.campaign.setVisibleCampaigns(visible));
      })
      .catch(() => {});
    return () => {
      isLatest = false;
    };
  }, [campaigns, mainContract, contracts, customerIdInGroup, requestedAt, today, dispatch]);
};
