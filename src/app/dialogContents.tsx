import type { ComponentType } from 'react';

import { ContractHelp } from '@/screens/appService/contract/ContractHelp';
import { PointExchangeConfirmDialog } from '@/screens/coupon/PointExchangeConfirmDialog';
import { MaintenanceContent } from '@/view/components/MaintenanceContent';

/** The drawings of contents that flows name in their dialogs. A feature adds its own here. */
export const dialogContents: Record<string, ComponentType<Record<string, unknown>>> = {
  MaintenanceContent,
  ContractHelp,
  PointExchangeConfirmDialog,
};

/** For contents that come with the screens behind the sign-in, and aren't part of the start. */
export const addDialogContents = (contents: Record<string, ComponentType<never>>) =>
  void Object.assign(dialogContents, contents);
