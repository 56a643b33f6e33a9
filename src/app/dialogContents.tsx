import type { ComponentType } from 'react';

/** The drawings of contents that flows name in their dialogs. A feature adds its own here. */
export const dialogContents: Record<string, ComponentType<Record<string, unknown>>> = {};
