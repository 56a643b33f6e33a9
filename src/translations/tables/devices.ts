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
  'Product registration': '製品登録',
  'ORVEL Cellular(3)': 'オルヴェルセルラー（三密回避）',
  'ORVEL Co2 Sensor': 'オルヴェルCO2センサ',
  '* Orvel hub cellular model is required for use.':
    '※ご利用にはオルヴェルハブ セルラーモデルが必要です。',
  'Maximum number of connected touch.(title)': '接続センサー数超過',
  'Maximum number of connected touch.': '接続できるセンサーは{{ maximumNumber }}台までです。',
  'You need to connect orvel to your home Wi-Fi': 'オルヴェルハブをご自宅のWi-Fiに接続してください',
  'Product environment': '本番環境',
  'Test environment': 'テスト環境',
  'Development environment': '開発環境',
  'Connect Error': '接続エラー',
  'Fetching data failed': 'データを取得できませんでした',
  'Reading SIM info failed': 'SIMの情報を読み取れませんでした',
  'Unexpected error': '予期しないエラー',
  'Mobile communication error': 'モバイル通信エラー',
  'Fetching MQTT certificate failed': '証明書を取得できませんでした',
  'Bluetooth is off': 'Bluetoothがオフです',
  'Bluetooth is off. Please turn on from the setting of the smartphone.':
    'Bluetoothがオフになっています。スマートフォンの設定からオンにしてください。',
  'Go to setting screen': '設定画面へ',
  'Device not found': '機器が見つかりません',
  'Multiple devices found': '複数の機器が見つかりました',
  'Bring the device you want to register close to your smartphone and press Research.':
    '登録したい機器をスマートフォンに近づけて、「もう一度探す」を押してください。',
  'Please press the reset button, confirm that the LED blinks and then press Search again.':
    'リセットボタンを押し、LEDが点滅したことを確認してから、「もう一度探す」を押してください。',
  'This sensor has already been registered. Please delete before adding.':
    'このセンサーはすでに登録されています。削除してから追加してください。',
  'Sensor deletion confirmation': 'センサー削除の確認',
  'When deleting it, sensor data and configured services are deleted. If it is OK, please press Delete and Add.':
    '削除すると、センサーのデータと設定済みのサービスも削除されます。よろしければ「削除して追加する」を押してください。',
  'Delete and Add': '削除して追加する',
  'This Device has already been registered. If you want to reset it, initialize it before adding it.':
    'この機器はすでに登録されています。設定し直す場合は、初期化してから追加してください。',
  'All settings will be deleted when initializing. Are you really sure?':
    '初期化すると、すべての設定が削除されます。本当によろしいですか？',
  'Initialize and Add': '初期化して追加する',
  'Go to device setting screen': '機器設定へ',
  'ORVEL sensor registration completed': 'オルヴェルセンサーの登録完了',
  'Next, register the ORVEL Service.': '続いて、オルヴェルサービスを登録してください。',
  'To ORVEL Service registration': 'オルヴェルサービスの登録へ',
  'Press the reset button and check that the LED blinks.':
    'リセットボタンを押し、LEDが点滅することを確認してください。',
  'Reset button(new line)': 'リセット\nボタン',
  '※ Immediately after removing the power protection film, the reset button will be pressed.':
    '※電源保護フィルムを抜いた直後は、リセットボタンを押した状態になります。',
  '※ If you want to set multiple sensors at the same time, please proceed with registration one by one.':
    '※複数のセンサーを設定する場合は、1台ずつ登録してください。',
  'Remove the cover of the orvel sensor and press the Reset button. The LED will blink green.':
    'オルヴェルセンサーのカバーを外し、リセットボタンを押してください。LEDが緑色に点滅します。',
  'Reset button': 'リセットボタン',
  'If Orvel Sensor is found, it will automatically move to Orvel Service Selection.':
    'オルヴェルセンサーが見つかると、自動でオルヴェルサービスの選択に進みます。',
  'Wi-Fi reset': 'Wi-Fi再設定',
  'Check if the Orvel Hub is nearby and flashing blue. If it is not flashing blue, press the reset button for 5 seconds or longer.':
    'オルヴェルハブが近くにあり、青く点滅していることを確認してください。青く点滅していない場合は、リセットボタンを5秒以上押してください。',
  'Please use only a 100V outlet!': '必ず100Vのコンセントをお使いください！',
  'Make sure that the Orvel CO2 sensor is plugged into an electrical outlet with the included connection cable.':
    'オルヴェルCO2センサが、付属の接続ケーブルでコンセントにつながっていることを確認してください。',
  'When a product is found, it will automatically proceed to the next.':
    '製品が見つかると、自動で次に進みます。',
  'The status indicator LED on the CO2 model flashes blue for 10 seconds.':
    'CO2モデルの状態表示LEDが、10秒間青く点滅します。',
  'Flashing blue': '青く点滅',
  '* If the blinking stops, press the device status check button.':
    '※点滅が止まったら、「機器の状態確認」を押してください。',
  'No connection': '接続なし',
  'Status LED': '状態表示LED',
  'Sensor information display LED': 'センサー情報表示LED',
  'Interrupted while registering gas alarm. initialize to reconfigure.':
    'ガス警報器の登録が途中で止まっています。初期化してから設定し直してください。',
  'Please check the following.': '次の点を確認してください。',
  'Distance to smartphone': '・スマートフォンとの距離',
  'White LED (If the white LED is not blinking, Press and hold the button on the gas alarm until a beep sounds. )':
    '・白色LEDの点滅（点滅していない場合は、ガス警報器のボタンを「ピー」と鳴るまで長押ししてください）',
  'Complete Reconfiguration': '再設定の完了',
  'Device reset is complete. The data of each sensor is automatically updated sequentially.':
    '機器の再設定が完了しました。各センサーのデータは、順次自動で更新されます。',
  'This Device is unavailable because another user has registered.':
    'この機器は、ほかのユーザーが登録しているため使えません。',
  'Setting of Sensor name': 'センサー名の設定',
  'Setting of Hub name': 'ハブ名の設定',
  'A sensor was found. Enter the sensor name and register the sensor.':
    'センサーが見つかりました。センサー名を入力して登録してください。',
  'Hub found. Please select an environment and register.':
    'ハブが見つかりました。環境を選んで登録してください。',
  'Hub found. Enter the hub name and register the hub.':
    'ハブが見つかりました。ハブ名を入力して登録してください。',
  'ORVEL Hub registration': 'オルヴェルハブの登録',
  'Connect the Orvel Hub to a power outlet and turn on the power, then configure the Wi-Fi settings.':
    'オルヴェルハブをコンセントに差し込んで電源を入れ、Wi-Fiを設定します。',
  'ORVEL Sensor registration': 'オルヴェルセンサーの登録',
  'Press the reset button to register the orvel sensor.':
    'リセットボタンを押して、オルヴェルセンサーを登録します。',
  'Please set one service to use.': '使いたいサービスを1つ設定してください。',
  '※One orvel service is available for each orvel sensor.':
    '※オルヴェルセンサー1台につき、オルヴェルサービスを1つ使えます。',
  'To ORVEL Hub registration': 'オルヴェルハブの登録へ',
  'To ORVEL Sensor registration': 'オルヴェルセンサーの登録へ',
  'Smart home appliance controller app': 'スマート家電コントローラアプリ',
  'Please set the home appliance remote control in advance with the smart home appliance controller app.':
    '先に、スマート家電コントローラアプリで家電リモコンを設定してください。',
  '※ If you are unsure please refer to the instruction manual of the smart home appliance controller.':
    '※ご不明な点は、スマート家電コントローラの取扱説明書をご覧ください。',
  'Home appliance remote controller login': '家電リモコンにログイン',
  'ORVEL App': 'オルヴェルアプリ',
  'Please log in with the email address and password registered in the smart home appliance controller app.':
    'スマート家電コントローラアプリに登録したメールアドレスとパスワードでログインしてください。',
  '※ Please make sure that the out-of-home setting is on in the smart home appliance controller app.':
    '※スマート家電コントローラアプリで、宅外操作の設定がオンになっていることを確認してください。',
  'Select and set the manufacturer name and model name of your home appliance.':
    'お使いの家電のメーカー名と型番を選んで設定します。',
  'To home appliance remote control login': '家電リモコンのログインへ',
  'Configure Wi-Fi settings. Approach the gas alarm and press the registration start button.':
    'Wi-Fiを設定します。ガス警報器に近づいて、「登録を始める」を押してください。',
  'Start registration': '登録を始める',
  'Orvel Hub Cellular Model': 'オルヴェルハブ セルラーモデル',
  'Power lamp - lit blue, mobile communication lamp - lit blue, other communication lamp - blinking blue':
    '電源ランプ：青点灯\nモバイル通信ランプ：青点灯\nその他通信ランプ：青点滅',
  'Orvel sensor CO2 model': 'オルヴェルセンサー CO2モデル',
  'Please register by bringing the Orvel CO2 sensor and smartphone close to each other.':
    'オルヴェルCO2センサとスマートフォンを近づけて登録してください。',
  'An AC adapter for USB power conversion is required.': 'USB電源用のACアダプターが必要です。',
  'The status display LED and sensor information display LED light up.':
    '状態表示LEDとセンサー情報表示LEDが点灯します。',
  'Please add a device': '機器を追加してください',
  'Wi-Fi research': 'Wi-Fiを探し直す',
  'Failed to get Wi-Fi list': 'Wi-Fi一覧を取得できませんでした',
  'Failed to get Wi-Fi list. Please check the radio wave condition.':
    'Wi-Fi一覧を取得できませんでした。電波の状態を確認してください。',
  'Complete Wi-Fi Reconfiguration': 'Wi-Fi再設定の完了',
  'Enter your Wi-Fi password and press the Wi-Fi setting button.':
    'Wi-Fiのパスワードを入力して、「Wi-Fi設定」を押してください。',
  'Wi-Fi Password': 'Wi-Fiのパスワード',
  'Failed Wi-Fi setting': 'Wi-Fiを設定できませんでした',
  'Environment switching completed': '環境の切替完了',
  'Environment switching has been completed.': '環境を切り替えました。',
  'Wi-Fi reset is complete. The data of each sensor is automatically updated sequentially.':
    'Wi-Fiの再設定が完了しました。各センサーのデータは、順次自動で更新されます。',
  'Next, register the ORVEL Sensor.': '続いて、オルヴェルセンサーを登録してください。',
  'Next, add a orvel sensor.': '続いて、オルヴェルセンサーを追加してください。',
  'Check the combination of destination SSID and password and try again.':
    '接続先のSSIDとパスワードの組み合わせを確認して、もう一度お試しください。',
  'An unexpected error has occurred. Please retry.':
    '予期しないエラーが発生しました。もう一度お試しください。',
  'Unconnected sensor': '未接続のセンサー',
  'Success cancellation of External service link': '外部サービスの連携解除',
  'Account linkage with external services has been canceled.':
    '外部サービスとの連携を解除しました。',
  'Battery capacity': '電池残量',
  'is enough': '十分にあります',
  'It is decreasing a little': '少し減っています',
  'It is decreasing considerably': 'かなり減っています',
  '※ We recommend early replacement of the battery.': '※早めの電池交換をおすすめします。',
  'Field strength of sensor': 'センサーの電波強度',
  'Very good': 'とても良い',
  'A little weak': 'やや弱い',
  'Very weak': 'とても弱い',
  'Please select a service to add.': '追加するサービスを選んでください。',
  'Services will be added in the future.': 'サービスは今後も追加される予定です。',
  'This service notifies the registered e-mail address when the electricity usage status of the watched person is different from usual.':
    '見守られる方の電気の使い方がいつもと違うとき、登録したメールアドレスにお知らせするサービスです。',
  'Remote control not found': '家電リモコンが見つかりません',
  'Please check your home appliance remote control settings with the smart home appliance controller app.':
    'スマート家電コントローラアプリで、家電リモコンの設定を確認してください。',
  'An unusual home appliance remote control was found':
    '正しく使えない家電リモコンが見つかりました',
  'The home appliance remote control may have been changed or deleted. Please delete the setting of the home appliance remote control from the orvel app.':
    '家電リモコンが変更または削除された可能性があります。オルヴェルアプリから、この家電リモコンの設定を削除してください。',
  'Home appliance remote control deletion completed': '家電リモコンの削除完了',
  'The deletion of the abnormal home appliance remote control is complete.':
    '正しく使えない家電リモコンを削除しました。',
  'Failed to delete home appliance remote control settings.':
    '家電リモコンの設定を削除できませんでした。もう一度お試しください。',
  'Device detail info': '機器の詳細情報',
  'Change of Sensor name': 'センサー名の変更',
  'Change of CO2 name': 'CO2センサ名の変更',
  'Change of Hub name': 'ハブ名の変更',
  'Change of Orvel Cellular name': 'オルヴェルセルラー名の変更',
  'Change of Gas alarm name': 'ガス警報器名の変更',
  'MAC Address': 'MACアドレス',
  'Remove sensor': 'センサーの削除',
  'Sensor data display': 'センサーデータの表示',
  'Remove co2': 'CO2センサの削除',
  'The configured service is deleted. Are you really sure?':
    '設定済みのサービスも削除されます。本当によろしいですか？',
  'Hub initialization': 'ハブの初期化',
  'Orvel Cellular initialization': 'オルヴェルセルラーの初期化',
  'Gas alarm initialization': 'ガス警報器の初期化',
  'Wi-Fi connection destination': 'Wi-Fi接続先',
  'Firmware update': 'ファームウェアの更新',
  'An update exists.': '新しいバージョンがあります。',
  'Wi-Fi reset confirmation': 'Wi-Fi再設定の確認',
  'Press the hub reset button for 5 seconds and then press the Wi-Fi reset button.':
    'ハブのリセットボタンを5秒押してから、「Wi-Fi再設定」を押してください。',
  'Wi-Fi reset procedure': 'Wi-Fi再設定の手順',
  'Resetting confirmation': '再設定の確認',
  'If you accidentally press and hold the reset button on the Orvel Cellular unit for 5 seconds or longer, you can restore it using the following method.':
    'オルヴェルセルラー本体のリセットボタンを誤って5秒以上押した場合は、次の方法で元に戻せます。',
  'Confirm that the other communication lamp on the right side is blinking blue, and press the reset button below.':
    '右側のその他通信ランプが青く点滅していることを確認し、下の「再設定する」を押してください。',
  'All settings will be deleted. Press the reset button on the hub for 5 seconds and then press the initialize button.':
    'すべての設定が削除されます。ハブのリセットボタンを5秒押してから、「初期化」を押してください。',
  'All settings will be deleted, are you sure? Click the initialization button below to complete the initialization.':
    'すべての設定が削除されます。よろしければ、下の「初期化」を押してください。',
  '* Other communication lamps on the Orvel Cellular main unit flash red.':
    '※オルヴェルセルラー本体のその他通信ランプが赤く点滅します。',
  'Flashing red': '赤く点滅',
  'All settings will be deleted. Are you really sure?':
    'すべての設定が削除されます。本当によろしいですか？',
  'Firmware update failure': 'ファームウェアを更新できませんでした',
  'Could not update normally. Please press the update button again.':
    '正しく更新できませんでした。もう一度「更新する」を押してください。',
  'To connect': '接続する',
  'There is no sensor': 'センサーがありません',
  'There is no sensor to connect. Please add the sensor first.':
    '接続できるセンサーがありません。先にセンサーを追加してください。',
  'Setting to connect with touch is completed': 'センサーとの接続設定が完了しました。',
  'By bringing the orvel sensor close to the attached magnet, you can check the open / close operation in real time.':
    'オルヴェルセンサーを付属のマグネットに近づけると、開閉の動きをその場で確認できます。',
  '1. Remove the orvel sensor cover and press the Reset button.':
    '1. オルヴェルセンサーのカバーを外し、リセットボタンを押してください。',
  'It is closed': '閉じています',
  'It is open': '開いています',
  '※ If the flashing of the LED has ended, please return to the previous screen and try again.':
    '※LEDの点滅が終わった場合は、前の画面に戻ってもう一度お試しください。',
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
