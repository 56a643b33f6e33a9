import type { HomeResponse } from '@/api/service';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

const types = toActionType('service', 'domain.service');

export const actionType = {
  ...types,
  FETCH_TIMELINE_SERVICE: toRequestTypes(types.typePrefix, 'FETCH_TIMELINE_SERVICE'),
};

/** Further keys of the request's query. */
export type HomeQuery = Record<string, string | number | boolean>;

interface HomePayload {
  parentId: string;
  userId: string;
  item: HomeResponse;
  /** Messages after this moment are counted as new (Unix seconds). */
  newSince?: number;
}

export interface HomeServicePayload extends HomePayload {
  /** Card items of linked services. */
  external: Record<string, object[]>;
  /** Card items of the utility's own services. */
  app: Record<string, object[]>;
}

/** Fetches everything that the home tab shows of the selected home. */
export const fetchServices = toRequestActions<HomeQuery | undefined, HomeServicePayload>(
  actionType.FETCH_LIST,
);

/** Fetches the cards after a new message, but only while the home tab is open. */
export const fetchHomeService = toRequestActions<
  HomeQuery | undefined,
  { currentScreen: string | null }
>(actionType.FETCH);

/** Fetches only the number of new messages. */
export const fetchTimelineService = toRequestActions<HomeQuery | undefined, HomePayload>(
  actionType.FETCH_TIMELINE_SERVICE,
);
