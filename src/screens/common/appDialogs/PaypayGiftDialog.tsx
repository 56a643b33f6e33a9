import { useSelector } from 'react-redux';

import { keyValue } from '@/platform/keyValue';
import { askForRating } from '@/platform/storeReview';
import { system } from '@/platform/system';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { sumData } from '@/store/energyservice/numbers';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { Dialog } from '@/view/components/uiComponents';
import { useDialogs } from '@/view/screen/useDialogs';
import { useScreenFocus } from '@/view/screen/useScreenFocus';

import { TYPE } from '../reward/giftTypes';
import { RewardAlarm } from '../reward/Reward';
import { useIsMenuOpen } from '../useIsMenuOpen';

const { getPaypayGiftModalOptions } = domain.selectors.ui;
const { getUnreadPaypayGifts } = domain.selectors.service.point.exchange.paypayGift;

/** Shows gift cards that are new since the last time, and then asks the member to rate the app. */
export const PaypayGiftDialog = () => {
  const dispatch = useAppDispatch();
  const { isScreenFocused } = useScreenFocus();
  const isMenuOpen = useIsMenuOpen();
  const userId = useSelector(core.selectors.user.getUserId);
  const { visible } = useSelector(getPaypayGiftModalOptions);
  const gifts = useSelector(getUnreadPaypayGifts);
  const requestReview = useReviewRequest();

  const acknowledge = () => {
    const ticketedAt = Math.max(...gifts.map((gift) => gift.ticketedAt ?? 0));
    dispatch(
      domain.actions.service.point.lastPoint.saveLastPoint({ userId, item: { ticketedAt } }),
    );
    dispatch(domain.actions.ui.saveAllModal({ modalOptions: { visible: false } }));
    // The gift cards count as seen, even if the request for a rating fails.
    requestReview().catch(() => {});
  };

  return (
    <Dialog
      visible={!!visible && gifts.length > 0 && isScreenFocused && !isMenuOpen}
      label={t('Congratulations!')}
      renderContent={() => (
        <RewardAlarm
          item={{ type: TYPE.PAYPAY, ...sumData(gifts, 'amount') }}
          onPress={acknowledge}
          loop
        />
      )}
      closeLabel={t('Close up')}
      onClose={acknowledge}
    />
  );
};

/** Stores values about app ratings on the phone. A sign-out doesn't delete them. */
export const ReviewStorage = {
  setItem: (key: string, value: string) => keyValue.setItem(`@ReviewStorage:${key}`, value),
  getItem: (key: string) => keyValue.getItem(`@ReviewStorage:${key}`),
};

const WATCHED = 'isWatched';

/** Asks for a rating, once on each phone. iOS asks the member itself. */
const useReviewRequest = () => {
  const { confirm } = useDialogs();
  return async () => {
    if (await ReviewStorage.getItem(WATCHED)) return;
    const isWilling =
      system.os === 'ios' ||
      confirm({
        type: 'info',
        title: t('How about this app'),
        content: t(
          'We make improvements every day to make it a good app. Please tell us your impressions.',
        ),
        confirmLabel: t('Evaluate'),
      });
    await ReviewStorage.setItem(WATCHED, 'true');
    if (await isWilling) await askForRating();
  };
};
