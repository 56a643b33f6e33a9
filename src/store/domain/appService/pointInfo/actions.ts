import { createAction } from '@reduxjs/toolkit';

const slice = 'domain.appService.pointInfo.point';

export const fetchPointCardFlowRequest = createAction(`${slice}/fetchPointCardFlowRequest`);
export const fetchPointCardFlowSuccess = createAction(`${slice}/fetchPointCardFlowSuccess`);
export const fetchPointCardFlowFailure = createAction<unknown>(
  `${slice}/fetchPointCardFlowFailure`,
);
