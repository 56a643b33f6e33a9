import type { ComponentType } from 'react';

import { ContractHelp } from '@/screens/appService/contract/ContractHelp';
import { PointExchangeConfirmDialog } from '@/screens/coupon/PointExchangeConfirmDialog';
import { MaintenanceContent } from '@/view/components/MaintenanceContent';

/** The components of the contents that flows name in their dialogs. Features add their own. */
export const dialogContents: Record<string, ComponentType<Record<string, unknown>>> = {
  MaintenanceContent,
  ContractHelp,
  PointExchangeConfirmDialog,
};

/** Adds contents that load with the screens behind the sign-in, after the start. */
export const addDialogContents = (contents: Record<string, ComponentType<never>>) =>
  void Object.assign(dialogContents, contents);
