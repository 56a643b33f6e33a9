import { createAction } from '@reduxjs/toolkit';

const slice = 'domain.appService.contract.contract';

export const fetchContractFlowRequest = createAction(`${slice}/fetchContractFlowRequest`);
export const fetchContractFlowSuccess = createAction(`${slice}/fetchContractFlowSuccess`);
export const fetchContractFlowFailure = createAction<unknown>(`${slice}/fetchContractFlowFailure`);
