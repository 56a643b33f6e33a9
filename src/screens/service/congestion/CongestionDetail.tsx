import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { NotAvailable } from '@/screens/common/NotAvailable';

export const CongestionDetail = (_: ScreenProps<RouteParams['Orvel3_Detail']>) => <NotAvailable />;
