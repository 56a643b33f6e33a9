import type { ComponentType } from 'react';

export const getDisplayName = <Props>({ displayName, name }: ComponentType<Props>): string =>
  displayName || name || 'Component';
