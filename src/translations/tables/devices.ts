export const devicesTexts = {
  'Registration Device': '{{ device }}の登録',
  'Registered Device': '{{ deviceKind }}は登録済みです',
  'Device initialization check': '{{ deviceKind }}の初期化確認',
  'Device registration failure': '{{ deviceKind }}を登録できませんでした',
  'Device initialization confirmation': '{{ deviceKind }}の初期化確認',
  Resetting: '再設定する',
  'ORVEL Service registration': 'オルヴェルサービスの登録',
  '2. While the LED is blinking Blue, [Open] or [Close] is displayed by bringing the dedicated magnet close to the \ufe0e mark side on the back.':
    '2. LEDが青く点滅している間に、裏面のマーク側に専用マグネットを近づけると、［オープン］または［クローズ］と表示されます。',
  Sensor: 'センサー',
  Rescan: 'もう一度探す',
  Good: '良い',
  Updating: '更新中',
  Presetting: '事前設定',
  Connecting: '接続中',
  'Make sure that the Device LED flashes.':
    '{{ deviceKind }}のLEDが$t(COLOR_{{ color }})に点滅していることを確認してください。',
  'Make sure the Device LED is blinking.':
    '{{ deviceKind }}のLEDが$t(COLOR_{{ color }})に点滅していることを確認してください。',
  'Plug the Device into your home outlet and check that the LED flashes.':
    '{{ deviceKind }}をご家庭のコンセントに差し込み、LEDが$t(COLOR_{{ color }})に点滅することを確認してください。',
  'Add Package Kit': '{{ package }}を追加',
  'Register your package kit': '{{ package }}を登録する',
  'Register your package kit as follows': '次の手順で{{ package }}を登録します。',
  '※ Current deviceFirmware to requestFirmware':
    '※現在のバージョン {{ deviceFirmware }} → {{ requestFirmware }}',
  '※ Current deviceFirmware': '※現在のバージョン {{ deviceFirmware }}',
  'You can update to the latest version. Please press the update button and wait. (It will be completed in up to 5 minutes.)':
    '最新バージョン（{{ latestVersion }}）に更新できます。更新ボタンを押して、そのままお待ちください。\n（最大5分で完了します）',
  'An unexpected error has occurred. Please try after a while.':
    '予期しないエラーが発生しました。しばらくしてからもう一度お試しください。\n（エラーコード：{{ code }}）',
  'SIM data could not be acquired correctly. please check the SIM and try again.':
    'SIMの情報を正しく読み取れませんでした。SIMを確認して、もう一度お試しください。\n（エラーコード：{{ code }}）',
  'Select a sensor to connect to hub name (up to max attacted sensors)':
    '{{ hubName }}に接続するセンサーを選んでください（最大{{ maxAttachedSensors }}台）',
  'Communication with Orvel Hub': 'オルヴェルハブとの通信：{{ status }}',
  'Battery level': '電池残量：{{ battery }}',
  'About number': '約{{ number }}',
  'Check if the Target is nearby and flashing blue. If it is not flashing blue, press the reset button for 5 seconds or longer.':
    '$t({{ target }})が近くにあり、青く点滅していることを確認してください。青く点滅していない場合は、リセットボタンを5秒以上押してください。',
  'Registration interruption target': '登録が途中の$t({{ target }})',
  'When the Device is found, it will automatically move to the Wi-Fi setting.':
    '{{ deviceKind }}が見つかると、自動でWi-Fi設定に進みます。',
  'Device registration failed. Please register again.':
    '{{ deviceKind }}を登録できませんでした。もう一度登録してください。',
  'Select the Wi-Fi to which your Device will connect.':
    '{{ deviceKind }}を接続するWi-Fiを選んでください。',
  'Device registration completed': '{{ deviceKind }}の登録完了',
  'Press and hold the button on the gas alarm and release the button when a long beep sounds. Press button when the LED blinks.':
    'ガス警報器のボタンを長押しし、「ピー」と長く鳴ったら離してください。LEDが点滅したら、{{ buttonName }}ボタンを押してください。',
  'M/D Hm updated': '{{ date, M/D HH:mm }}更新',
  Mimamori_support_service_with_br: '電気の見守り\nサポート',
  'ORVEL Cellular': 'オルヴェルセルラー',
  'Starter Kit': 'スターターキット',
  'Smart Remote Controller': '家電リモコン',
  'Setting orvelm': 'オルヴェルセルラー設定',
  'Setting orvel3': 'オルヴェルセルラー設定',
  'Setting co2': 'オルヴェルCO2センサ設定',
  'Setting gasalarm': 'ガス警報器設定',
  '1.Plug the product into an outlet': '①製品をコンセントに差し込む',
  '2.Check the indicator lamp and go to the next': '②表示ランプを確認して次へ',
  '3.Searching for nearby products': '③近くにある製品を検索中',
  '1.Searching for nearby products': '①近くにある製品を検索中',
  '2.Reconfigure Orvel Cellular': '②オルヴェルセルラーの再設定',
  '4.Start using the service': '④サービス利用開始',
  '1.Connect the cable attached to the product': '①製品に付属のケーブルを接続',
  '2.Plug it into an outlet and go to the next': '②コンセントに差し込んで次へ',
  Reset: '初期化',
  Green: '緑色',
  Open: 'オープン',
} as const;
