export type EventProperties = Record<string, unknown>;

export interface Analytics {
  setCollectionEnabled: (enabled: boolean) => void;
  setUserId: (userId: string | null) => void;
  logEvent: (name: string, properties: EventProperties) => void;
  logScreenView: (screen: string) => void;
  logPurchase: (purchase: { value: number; currency: string; [property: string]: unknown }) => void;
}
