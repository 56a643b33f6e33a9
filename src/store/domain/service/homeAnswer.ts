import { toList } from '@/api/answers';
import type { RequestAction } from '@/store/runtime/requestActions';

import { foreignTypes } from '../foreignTypes';
import type { HomeServicePayload } from './service/actions';

/** What a slice follows to take its part of the home's answer. */
export const HOME_SUCCESS = foreignTypes.homeServices.SUCCESS;
export type HomeSuccess = RequestAction<Pick<HomeServicePayload, 'parentId' | 'item'>>;

/** A part of the answer as a list: a missing one is empty, and unusable entries are left out. */
export const toHomeList = <Item extends object>(
  part: unknown,
  ...required: (keyof Item & string)[]
): Item[] => (Array.isArray(part) ? toList<Item>(part, ...required) : []);
