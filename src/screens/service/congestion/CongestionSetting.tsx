import type { ScreenProps } from '@/platform/navigation/routes';
import { NotAvailable } from '@/screens/common/NotAvailable';

import type { ServiceParams } from '../routes';

export const CongestionSetting = (_: ScreenProps<ServiceParams>) => <NotAvailable />;
