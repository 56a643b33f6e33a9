import type { ContractNumber } from '@/api/appService';

/** The number by which the utility and its customer name a contract; nothing without one. */
export const makeCustomerNo = ({
  contract_no_section: section,
  contract_no_serial: serial,
  contract_no_type: type,
}: Partial<ContractNumber>): string =>
  section || serial || type ? [section, serial, type].join('-') : '';

/** How the member service wants to be told which contract is meant. Nothing else goes along. */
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
