import { createSelector } from '@reduxjs/toolkit';

import type { ContractInfo } from '@/api/appService';
import { domain } from '@/store/domain';
import { makeCustomerNo } from '@/store/domain/appService/contract/customerNo';
import { energyservice } from '@/store/energyservice';
import { t } from '@/translations';

const { contract, visualize } = domain.selectors.appService;
const { TARGET } = energyservice.constant.DR.DR_TARGET;

export interface ContractRow {
  customerNo: string;
  contractorName: string;
  registerdAddress: string;
  contractPlan: string;
}

const toAddress = (info: ContractInfo) =>
  [
    info.todofu_kenmei,
    info.jusho_shichoson,
    info.jusho_choaza_chomei,
    info.jusho_cho_bango,
    info.jusho_apart_bango,
    info.apart_mei,
    info.jusho_heya_bango,
  ].join('');

export const getContractInfoList = createSelector(contract.contract, (contracts): ContractRow[] =>
  contracts.map((info) => ({
    customerNo: makeCustomerNo(info),
    contractorName: info.keiyaku_meigi ?? '',
    registerdAddress: toAddress(info),
    contractPlan: info.keiyaku_shubetsu_mei ?? '',
  })),
);

/** The contract that the home tab shows; an empty text without one. */
export const getDisplaytElecContractNo = createSelector(
  visualize.displaySetting.displaySetting,
  makeCustomerNo,
);

/** The contract that takes part in the challenges. */
export const drTargetElectricityContractNo = createSelector(
  energyservice.selectors.electricity.contract.contracts,
  (contracts) => {
    const target = contracts.find(({ drTarget }) => drTarget === TARGET);
    return target ? String(target.detail?.plan ?? '') : t('No target');
  },
);
