import type { ContractInfo } from '@/api/appService';
import { makeCustomerNo } from '@/store/domain/appService/contract/customerNo';

export interface ContractRow {
  customerNo: string;
  contractorName: string;
  registerdAddress: string;
  contractPlan: string;
}

/** Returns the address where a contract's electricity is used. */
export const makeAddressString = (info: Partial<ContractInfo>) =>
  [
    info.todofu_kenmei,
    info.jusho_shichoson,
    info.jusho_choaza_chomei,
    info.jusho_cho_bango,
    info.jusho_apart_bango,
    info.apart_mei,
    info.jusho_heya_bango,
  ].join('');

/** Returns the data by which the member can tell the contracts apart. */
export const toContractRows = (contracts: readonly ContractInfo[]): ContractRow[] =>
  contracts.map((info) => ({
    customerNo: makeCustomerNo(info),
    contractorName: info.keiyaku_meigi ?? '',
    registerdAddress: makeAddressString(info),
    contractPlan: info.keiyaku_shubetsu_mei ?? '',
  }));
