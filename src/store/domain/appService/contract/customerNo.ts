import type { ContractNumber } from '@/api/appService';

/** Returns a contract's customer number, or an empty string for a contract without numbers. */
export const makeCustomerNo = ({
  contract_no_section: section,
  contract_no_serial: serial,
  contract_no_type: type,
}: Partial<ContractNumber>): string =>
  section || serial || type ? [section, serial, type].join('-') : '';

/** Returns only the fields that identify a contract in requests to the member service. */
export const toContractParams = <Contract extends Partial<ContractNumber>>({
  contract_no_section,
  contract_no_serial,
  contract_no_type,
  contract_date,
}: Contract): Pick<Contract, keyof ContractNumber> => ({
  contract_no_section,
  contract_no_serial,
  contract_no_type,
  contract_date,
});
