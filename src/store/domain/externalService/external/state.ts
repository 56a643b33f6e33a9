import type { ExternalInfo, ExternalServiceOption } from '@/api/external';

type ByService<Item> = { byServiceId: Record<string, Item> };

export type StoredOption = ExternalServiceOption & { serviceId: string };

/** The links of the selected home, by the service that they lead to. */
export interface ExternalState {
  /** The home of these links: after a switch the previous one, until the new links have loaded. */
  siteId: string | null;
  info: ByService<ExternalInfo>;
  setting: ByService<Record<string, unknown> & { serviceId: string }>;
  option: ByService<StoredOption>;
}

export const initialExternalState: ExternalState = {
  siteId: null,
  info: { byServiceId: {} },
  setting: { byServiceId: {} },
  option: { byServiceId: {} },
};

export interface ExternalRoot {
  domain: { externalService: { external: ExternalState } };
}
