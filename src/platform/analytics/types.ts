export type AnalyticsParams = Record<string, string | undefined>;

/** Records what members do. Callers ignore failures. */
export interface Analytics {
  logEvent: (name: string, params?: AnalyticsParams) => void;
  logScreenView: (params: { screen_class: string; screen_name: string }) => void;
  setUserId: (userId: string | null) => void;
  setUserProperties: (properties: AnalyticsParams) => void;
}
