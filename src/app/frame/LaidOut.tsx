import type { ReactNode } from 'react';

/** A phone lays a screen out when a finger touches its card, and has done so by the tap. */
export const LaidOut = ({ children }: { children: ReactNode }) => children;
