import type { ComponentProps } from 'react';

import { Card, defaultStyle } from '@/view/components/uiComponents';

/** The frame of all cards about offers. */
export const CouponCard = ({ style, ...card }: ComponentProps<typeof Card>) => (
  <Card {...card} style={[defaultStyle.card, style]} />
);
