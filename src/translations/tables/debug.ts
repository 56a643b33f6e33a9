export const debugTexts = {
  '1. Remove the cover of the sensor you want to check and press the reset button.':
    '1. 確認したいセンサーのカバーを外し、リセットボタンを押してください。',
  Disconnect: '切断する',
  'Sensor check': 'センサーの確認',
  '2. If a sensor is found, it will be displayed in Blue below.':
    '2. センサーが見つかると、下に青く表示されます。',
  'Press the reset button of the sensor you want to check.':
    '確認したいセンサーのリセットボタンを押してください。',
  Blue: '青く',
} as const;
