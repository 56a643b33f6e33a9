import type { ReactNode } from 'react';

/** Phones lay out what doesn't show by themselves. */
export const LaidOut = ({ children }: { children: ReactNode }) => children;
