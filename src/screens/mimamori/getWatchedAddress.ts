import { createSelector } from '@reduxjs/toolkit';

import type { Mimamori } from '@/api/appService';
import { orExample } from '@/examples';
import { makeAddressString } from '@/screens/common/contracts/contractRows';
import { domain } from '@/store/domain';
import { makeCustomerNo } from '@/store/domain/appService/contract/customerNo';

const { contract, mimamori } = domain.selectors.appService;

type Contracts = ReturnType<typeof contract.contract>;

/** Finds the watch's contract by its customer number, or else by its supply point. */
const findContract = (contracts: Contracts, { key1, key2 }: Partial<Mimamori>) =>
  contracts.find((one) => makeCustomerNo(one) === key2) ??
  contracts.find((one) => !!key1 && one.kyokyuchiten_tokutei_bango === key1);

/** The watched address: that of the watch's contract, or of the one selected for a new watch. */
export const getWatchedAddress = orExample(
  createSelector(
    [contract.contract, mimamori.mimamori.mimamori, mimamori.mimamori.tempContract],
    (contracts, watch, chosen) =>
      makeAddressString(findContract(contracts, watch) ?? (watch.id ? {} : chosen)),
  ),
  ({ mockWatchedAddress }) => mockWatchedAddress,
);
