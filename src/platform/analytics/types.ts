export type AnalyticsParams = Record<string, string | undefined>;

/** Counts what members do. It is best effort: whoever calls it ignores its failures. */
export interface Analytics {
  logEvent: (name: string, params?: AnalyticsParams) => void;
  logScreenView: (params: { screen_class: string; screen_name: string }) => void;
  setUserId: (userId: string | null) => void;
  setUserProperties: (properties: AnalyticsParams) => void;
}
