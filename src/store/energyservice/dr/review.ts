import { put, select } from 'typed-redux-saga';

import { system } from '@/platform/system';
import { on, once } from '@/store/runtime/flows';
import { dateTime, t } from '@/translations';

import { actionSlice } from '../app/module';
import { showDialog } from '../ui/dialog';
import { createDialogMap } from '../ui/dialogMap';
import { drUiSelectors } from './selectors';
import { drUiSlice } from './slices';

const { closeWithReviewDialog, saveReviewRequestedAt } = drUiSlice.actions;
const { doAction } = actionSlice.actions;

const dialogs = createDialogMap({
  reviewForAndroid: () => ({
    visible: true,
    type: 'INFO',
    title: t('How about this app'),
    content: t(
      'We make improvements every day to make it a good app. Please tell us your impressions.',
    ),
    buttons: [
      { label: t('Cancel') },
      {
        label: t('Evaluate'),
        buttonAction: doAction,
        buttonActionParams: { actionRate: true },
      },
    ],
  }),
});

/** Asks the member for a review after a successful challenge, once on each phone. */
export const reviewFlow = [
  once(on(closeWithReviewDialog), function* () {
    if ((yield* select(drUiSelectors.reviewRequestedAt)) !== null) return;
    yield* put(saveReviewRequestedAt(dateTime().unix()));
    // iOS shows a dialog of its own.
    if (system.os === 'ios') yield* put(doAction({ actionRate: true }));
    else yield* put(showDialog({ dialog: dialogs.reviewForAndroid() }));
  }),
];
