import { NotAvailable } from '@/screens/common/NotAvailable';

export const DefaultRuleSetting = () => <NotAvailable />;
