import { createSelector } from '@reduxjs/toolkit';

import { orExample } from '@/examples';
import { makeAddressString } from '@/screens/common/contracts/contractRows';
import { domain } from '@/store/domain';
import { makeCustomerNo } from '@/store/domain/appService/contract/customerNo';

const { contract, mimamori } = domain.selectors.appService;

/** Where the watched person lives: by the watch, or by the contract that is chosen for a new one. */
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
