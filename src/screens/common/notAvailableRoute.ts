import { NotAvailable } from './NotAvailable';

/** For the routes whose screens aren't built yet. */
export const getNotAvailable = () => NotAvailable;
