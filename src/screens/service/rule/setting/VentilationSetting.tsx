import { NotAvailable } from '@/screens/common/NotAvailable';

export const VentilationSetting = () => <NotAvailable />;
