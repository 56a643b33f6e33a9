import type { ExternalServiceOption } from '@/api/external';
import { t } from '@/translations';

import { toCardId } from '../../cardId';
import { DOMAIN_CONSTANT } from '../../constant';
import type { ExternalCard, ExternalItem } from '../group';

const { TYPE_PREFIX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE;

/** A heater has a card for its bath and one for its floors. */
export const toHeaterCard =
  (serviceId: string) =>
  ({ id, kind }: ExternalItem): ExternalCard => ({
    type: serviceId,
    id: toCardId(TYPE_PREFIX + serviceId, id),
    kind,
    name: t(kind === 'bath' ? 'Bath' : 'Floor heating'),
  });

const noNames: string[] = [];

/** What the member calls the floors, in their order. */
export const toFloorHeatingName = ({ floorHeatingName }: Partial<ExternalServiceOption>) =>
  Array.isArray(floorHeatingName) ? (floorHeatingName as string[]) : noNames;
