import { createSelector } from '@reduxjs/toolkit';

import { orExample } from '@/examples';
import { makeAddressString } from '@/screens/common/contracts/contractRows';
import { domain } from '@/store/domain';
import { makeCustomerNo } from '@/store/domain/appService/contract/customerNo';

const { contract, mimamori } = domain.selectors.appService;

/** The watched address: that of the watch's contract, or of the one selected for a new watch. */
export const getWatchedAddress = orExample(
  createSelector(
    [contract.contract, mimamori.mimamori.mimamori, mimamori.mimamori.tempContract],
    (contracts, { key2 }, chosen) => {
      const watched = contracts.find((one) => makeCustomerNo(one) === key2);
      return makeAddressString(watched ?? (key2 ? {} : chosen));
    },
  ),
  ({ mockWatchedAddress }) => mockWatchedAddress,
);
