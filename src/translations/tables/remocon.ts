export const remoconTexts = {
  Auto: '自動',
  Volume: '音量',
  Channel: 'チャンネル',
  Heating: '暖房',
  Dehumidification: '除湿',
  Name: '名前',
  Type: '種類',
  'Registered a remote controller.': '{{ remocon }}を登録しました。',
  'Target home appliance remote controller is this controller':
    '対象の家電リモコンは「{{ remocon }}」です。',
  'Updated a remote controller.': '{{ remocon }}を更新しました。',
  'Maker name is maker': 'メーカー：{{ maker }}',
  'Model name is model': '型番：{{ model }}',
} as const;
