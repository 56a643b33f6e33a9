import type { ReactNode } from 'react';

/** A phone lays a screen out when a finger touches its card, or when it opens. */
export const LaidOut = ({ children }: { children: ReactNode }) => children;
