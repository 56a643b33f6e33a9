import { createElement } from 'react';

import type { CardRenderer, CardRenderers } from '@/screens/common/cardRenderer';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import type { PointRecord } from '@/store/domain/service/point/module';

import { toPointScreens } from './pointScreens';

const point: CardRenderer<{ point: PointRecord }> = {
  Card: ({ item }) => createElement(toPointScreens(item.point.type).Card, { item }),
};

/** The card of the points that become gift cards. */
export const pointCards: CardRenderers = { [DOMAIN_CONSTANT.SERVICE.TYPE.POINT]: point };
