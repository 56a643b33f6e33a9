import type { ExternalInfo, ExternalServiceOption } from '@/api/external';

type ByService<Item> = { byServiceId: Record<string, Item> };

export type StoredOption = ExternalServiceOption & { serviceId: string };

/** The links of the selected home, by the service that they lead to. */
export interface ExternalState {
  /** Whose they are: right after a change of homes still the former one's. */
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
