import type { ContractNumber } from '@/api/appService';

/** The number by which the utility and its customer name a contract; nothing without one. */
export const makeCustomerNo = ({
  contract_no_section: section,
  contract_no_serial: serial,
  contract_no_type: type,
}: Partial<ContractNumber>): string =>
  section || serial || type ? [section, serial, type].join('-') : '';
