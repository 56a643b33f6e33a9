import { NotAvailable } from '@/screens/common/NotAvailable';

export const VentilationDetail = () => <NotAvailable />;
