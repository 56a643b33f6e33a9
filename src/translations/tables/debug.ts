export const debugTexts = {
  '1. Remove the cover of the sensor you want to check and press the reset button.':
    '1. 確認したいセンサーのカバーを外し、リセットボタンを押してください。',
  Disconnect: '切断する',
  'Sensor check': 'センサーの確認',
  Blue: '青く',
} as const;
