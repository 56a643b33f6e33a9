export interface LinkOpener {
  canOpen: (address: string) => Promise<boolean>;
  open: (address: string) => Promise<void>;
  openPhoneSettings: () => Promise<void>;
}
