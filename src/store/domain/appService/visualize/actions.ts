import { createAction } from '@reduxjs/toolkit';

const slice = 'domain.appService.visualize.visualize';

export const fetchVisualizeFlowRequest = createAction(`${slice}/fetchVisualizeFlowRequest`);
export const fetchVisualizeFlowSuccess = createAction(`${slice}/fetchVisualizeFlowSuccess`);
export const fetchVisualizeFlowFailure = createAction<unknown>(
  `${slice}/fetchVisualizeFlowFailure`,
);
