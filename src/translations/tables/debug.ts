export const debugTexts = {
  // Debug screens
  'Sensor check': 'センサーの確認',

  // Sensor search
  '1. Remove the cover of the sensor you want to check and press the reset button.':
    '1. 確認したいセンサーのカバーを外し、リセットボタンを押してください。',
  '2. If a sensor is found, it will be displayed in Blue below.':
    '2. センサーが見つかると、下に青く表示されます。',
  Blue: '青く',
  'Press the reset button of the sensor you want to check.':
    '確認したいセンサーのリセットボタンを押してください。',

  // Sensor reader
  Disconnect: '切断する',
} as const;
