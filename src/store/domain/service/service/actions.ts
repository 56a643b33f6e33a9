import type { HomeAnswer } from '@/api/service';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

const types = toActionType('service', 'domain.service');

export const actionType = {
  ...types,
  FETCH_TIMELINE_SERVICE: toRequestTypes(types.typePrefix, 'FETCH_TIMELINE_SERVICE'),
};

/** Further keys of the request's query. */
export type HomeQuery = Record<string, string | number | boolean>;

export interface HomeServicePayload {
  parentId: string;
  userId: string;
  item: HomeAnswer;
  /** Card items of linked services. */
  external: Record<string, object[]>;
  /** Card items of the utility's own services. */
  app: Record<string, object[]>;
}

export const fetchServices = toRequestActions<HomeQuery | undefined, HomeServicePayload>(
  actionType.FETCH_LIST,
);
export const fetchHomeService = toRequestActions<
  HomeQuery | undefined,
  { currentScreen: string | null }
>(actionType.FETCH);
