export const FIRMWARE_ENV = {
  d: { type: 'dev', value: 'fwdev', label: '開発' },
  t: { type: 'test', value: 'fwtest', label: 'テスト' },
  p: { type: 'production', value: 'fwprod', label: '運用' },
} as const;

export const LOCAL_NAME = {
  MIN_LENGTH: 14,
  PREFIX_LENGTH: 2,
  MAC_ADDRESS_LENGTH: 12,
  FIRMWARE_VERSION_LENGTH: 4,
} as const;
