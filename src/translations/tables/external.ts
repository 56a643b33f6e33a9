export const externalTexts = {
  // Names on cards
  'Tag electricity bill': '{{ tagName }}の電気料金',
  "This month's electricity bill": '今月の電気料金',
  tamsen_energy: 'でんきサービス',

  // Linking a service
  'External service sign in': '{{ serviceName }}の連携',
  'Completed External service link': '外部サービスの連携完了',
  'Linkage was successful.': '連携が完了しました。',
  Cooperation: '連携',
  'Go to target screen': '$t({{ target }})画面へ',
  'It is necessary to cooperate again. If you do not know how to link, please contact the administrator':
    'もう一度連携が必要です。',
  Session: '連携',
  'Target error': '$t({{ target }})エラー',
  'It is necessary to cooperate again. Please contact the administrator':
    'もう一度連携が必要です。招待してくれた方に、連携し直してもらってください。',
  'Target cancellation': '$t({{ target }})の解除',
  'Target cooperation': '$t({{ target }})連携',
  "Cancel the service linkage. If you want to link again, you need to make settings from the Orvel app. If you don't mind, please push the cancellation.":
    'サービスの連携を解除します。もう一度連携するには、このアプリで設定が必要です。よろしければ「$t(Cancellation of External service link)」を押してください。',
  'Cancellation of External service link': '連携を解除',
  'Failed cancellation of External service link': '連携を解除できませんでした',
  'Linkage could not be released. Please try again.':
    '連携を解除できませんでした。もう一度お試しください。',

  // Power retail
  Aggregating: '集計中',
  'Click here for Ravuv service settings': 'ご契約中の方は、こちらから設定できます',
  'Those who have an Halvo electricity contract': 'ハルヴォーンでんき',
  'Start M/D ~ End M/D expected': '{{ startDate, M/D }}〜{{ endDate, M/D }}の予測',
  'Power saving': '節電',

  // Realtime power
  Realtime: 'リアルタイム',

  // Energy card
  down: '-{{ count }}',
  up: '+{{ count }}',
  'Forecast Use': '予測',
  'Exceeded target of this month': '今月の目標を超えました',
  'Remaining this month': '目標まで残り{{ rate }}%',
  'Set goals': '目標を設定する',
  'Current Use': '現在',
  'than last month': '先月より',
  'than yesterday': '昨日より',

  // Energy this month and today
  'Goal setting': '目標設定',
  'This month': '今月',
  Today: '今日',
  'By setting a target (amount or kWh) of electricity usage for this month, you can set a power saving target.':
    '今月の電気の目標（金額またはkWh）を決めると、節電の目安になります。',
  'Go to goal setting': '目標設定へ',
  'Not now': '今はしない',
  'Set electricity tariff goals': '電気料金の目標を設定',

  // Comparison with similar households
  'Currently being counted': '集計中です',
  'It is higher': '高いです',
  'Than those with the same attribute': '似たご家庭より',
  'It is lower': '安いです',
  'About the same': 'ほぼ同じ',
  'With people with the same attributes': '似たご家庭と',
  is: 'です',
  Average: '平均',
  'No summary data': '集計データなし',
  'Previous month': '前月',
  'The day when I used the most electricity': '電気を一番使った日',
  'Day of the week with the most electricity': '電気を一番使った曜日',
  'Time zone using electricity the most': '電気を一番使った時間帯',
  'there is no data': 'データなし',
  'Achievement of this': '{{ value }}の実績',
  'Average of similar households': '似たご家庭の平均',
  'Value month': '{{ month }}月',

  // Goals
  'Current Use label': '現在：{{ label }}',
  'Forecast Use label': '予測：{{ label }}',
  'Goal label': '目標：{{ label }}',
  'Enter amount of goal usage': '目標の値を入力してください。',
  'Set your Goal': '{{ target }}\n目標を設定',
  'Are you sure you want to update?': '目標を設定します。よろしいですか？',
  "This month's forecast": '今月の予測',
  "Last month's results": '先月の実績',
  'Average over the last 3 months': '直近3か月の平均',
  'Last year same month results': '昨年同月の実績',
  'Average of people of the same attribute': '似たご家庭の平均',
  'Reference value': '参考値',

  // Operating an appliance
  'Eco timer': 'エコタイマー',
  'Addition heating': '追いだき',
  'Auto pouring': 'ふろ自動',
  'Keeping warm': '保温中',
  Operation: '運転する',
  Nightlight: '常夜灯',
  'Turn off the light': '照明を消す',
  'Turn on the light': '照明をつける',
  'Start pairing mode': 'スピーカーの接続を始める',
  'Target Display name': '$t({{ target }})の表示名',
  sony_mfl: 'マルチファンクションライト',
  'If you drive with the eco timer set, you will be notified after the set time has elapsed.':
    'エコタイマーを設定して運転すると、設定した時間が過ぎたときにお知らせします。',
  'The eco timer could not be set.': 'エコタイマーを設定できませんでした。',
  'After minutes': '分後',
  'No setting': '設定なし',
  'Notify targetTime': '{{ targetTime }}にお知らせ',
  'Do you want to stop the running eco timer?': '作動中のエコタイマーを停止しますか？',
  'Target label left': '残り{{ targetLabel }}',
  'Target label remaining': 'あと{{ targetLabel }}',
  'After hours': '時間後',
  'About target': '$t({{ target }})について',
  'Set target': '設定$t({{ target }})',
  'Target start': '$t({{ target }})を開始',

  // Water heaters
  noritz_2020: 'ノーリツ製給湯器',
  Bath: 'おふろ',
  purpose_2020: 'パーパス製給湯器',

  // Bath
  auto: '自動',
  'Operation of Target': '$t({{ target }})の運転',
  'Water heater': '給湯器',
  'Due to its nature, it may take about 1 minute after the operation to operate the remote control.':
    '操作してからリモコンが動くまで、1分ほどかかることがあります。',
  'Even if successful transmission is displayed, operation may not be performed depending on the communication environment and device status.':
    '「$t(Success transmission)」と表示されても、通信環境や機器の状態によっては動かないことがあります。',
  Note: 'ご注意',
  'Please do not do this as resetting from the remote control unit will break the linking of the application.':
    'リモコン本体で初期化すると、アプリとの連携が切れます。初期化しないでください。',
  'Target status': '$t({{ target }})の状態',
  Stopped: '停止中',
  'Temperature unit': '℃',
  'Temperature level': '湯量',
  'Power off': '電源を切る',
  'Target power off': '$t({{ target }})の電源を切る',
  'The function in operation is interrupted. Please note that it will be water while using the hot water tap.':
    '運転中の機能が止まります。お湯を使っているときは水に変わるので、ご注意ください。',
  'Please note that you will be using hot water while using the hot water tap.':
    '水を使っているときはお湯に変わるので、ご注意ください。',
  'Power on': '電源を入れる',
  'Target power on': '$t({{ target }})の電源を入れる',
  'Please confirm that it will actually stop.': '停止します。よろしいですか？',
  'Please be careful not to forget to close the lid and lid of the bath.':
    'おふろの栓とふたの閉め忘れにご注意ください。',
  'The overtaking is canceled and the bath automatic is started.':
    '追いだきを止めて、ふろ自動を始めます。',
  'Be careful not to forget to close the lid.': 'ふたの閉め忘れにご注意ください。',
  'By nature, it can take up to a minute for the remote control to actually work.':
    '実際にリモコンが動くまで、1分ほどかかることがあります。',
  'It is not a guarantee of reliable operation due to factors such as the communication environment.':
    '通信環境などによって、動かないことがあります。',
  'Please turn on the power before use.': '電源を入れてからお使いください。',
  Precautions: 'ご注意',
  'Target control': '$t({{ target }})の操作',
  'The bath water amount and bath temperature cannot be changed from the Orvel app.':
    'おふろの湯量と温度は、このアプリからは変更できません。',
  'You can operate the target from inside the house or on the go.':
    'ご自宅でも外出先でも、$t({{ target }})を操作できます。',
  'It may take up to 1 minute before the actual operation.':
    '\n実際に動くまで、1分ほどかかることがあります。',

  // Floor heating
  Operating: '運転中',
  Strength: '強',
  Week: '弱',
  'Operate target.': '$t({{ target }})を運転します。',
  'Target operation': '$t({{ target }})の運転',
  'The eco timer will notify you target time.': 'エコタイマーが{{ targetTime }}にお知らせします。',
  'Temperature cannot be changed from Orvel App.': '温度は、このアプリからは変更できません。',
  'You will be notified when the set time has elapsed since you started driving.':
    '運転を始めてから、設定した時間が過ぎるとお知らせします。',

  // Air conditioner
  standard: '標準',
  cool: '冷房',
  dry: 'ドライ',
  fan: '送風',
  heat: '暖房',
  'Be sure to use it with the wall switch turned on.':
    '必ず壁のスイッチを入れた状態でお使いください。',
  Mode: '運転モード',
  'Target switching': '$t({{ target }})の切替',
  'Fan speed': '風量',
  'Make sure that the wall switch of the lighting is turned on. If the air conditioner is stopped, operation will start.':
    '照明の壁スイッチが入っていることを確認してください。エアコンが停止中の場合は、運転が始まります。',
  'Increase the set temperature by 1°C.': '設定温度を1℃上げます。',
  'Decrease the set temperature by 1°C.': '設定温度を1℃下げます。',
  'Cannot operate because the multifunction light is restarting or the power is off.':
    'マルチファンクションライトが再起動中か、電源が切れているため、操作できません。電源を確認し、しばらくしてからもう一度お試しください。',
  'Start up': '起動',
  low: '弱',

  // Multi-function light
  Speaker: 'スピーカー',
  'Household appliances operation': '家電操作',

  // Light
  Bright: '明るい',
  Brightness: '明るさ',
  Dark: '暗い',
  Color: '光の色',
  'Daylight color': '昼光色',
  'Light bulb color': '電球色',

  // Speaker and help
  Big: '大',
  Small: '小',
  'Speaker volume': 'スピーカーの音量',
  'You can connect a Bluetooth compatible device to the multifunction light and use it as a speaker.':
    'Bluetooth対応機器をマルチファンクションライトに接続して、スピーカーとして使えます。',
  'When starting the pairing mode, the remote control cannot be operated for up to 2 minutes. After starting, make a Bluetooth connection from your smartphone.':
    'スピーカーの接続を始めると、最大2分間リモコン操作ができません。始めたあと、スマートフォンからBluetoothで接続してください。',
  'Real-time power': '現在の電力',
  'You can operate the multifunction light installed on the ceiling.':
    '天井に取り付けたマルチファンクションライトを操作できます。',
  'You can turn on / off the lighting, adjust the brightness, adjust the color temperature, and turn on / off the night light.':
    '照明のオン・オフ、明るさと光の色の調整、常夜灯のオン・オフができます。',
  'You can operate / stop the air conditioner, change the mode, set the temperature, and change the air volume. By setting the eco timer, you will be notified when the set time has elapsed since you started driving.':
    'エアコンの運転・停止、運転モードの変更、温度と風量の設定ができます。エコタイマーを設定すると、運転を始めてから設定した時間が過ぎたときにお知らせします。',
  '* Depending on the Bluetooth compatible device, the second and subsequent connections can be made directly from the device.':
    '※機器によっては、2回目からは機器側から直接接続できます。',
  'Connect from a Bluetooth enabled device such as a smartphone':
    'スマートフォンなどのBluetooth対応機器から接続します',
  'Follow the on-screen instructions to start pairing mode':
    '画面の案内に沿って、スピーカーの接続を始めます',
  'Press the pairing mode start button': '「$t(Start pairing mode)」を押します',
  'Rebooting is completed in about 2 minutes, and playback from the speaker is possible.':
    '約2分で再起動が終わり、スピーカーから再生できます',
  'You can connect a Bluetooth compatible device to the multifunction light and use it as a speaker. To use it, you need to connect using the following procedure.':
    'Bluetooth対応機器をマルチファンクションライトに接続して、スピーカーとして使えます。使うには、次の手順で接続してください。',
  'You can check the current power consumption of your entire household.':
    'ご家庭全体の、現在の消費電力を確認できます。',
  'Bluetooth cannot connect multiple terminals at the same time. You can connect different terminals by disconnecting the currently connected terminal.':
    'Bluetoothで同時に接続できる端末は1台です。別の端末を使うには、接続中の端末を切断してください。',
  'If the wall light switch is OFF, you cannot operate it. Be sure to operate it with the wall light switch ON.':
    '照明の壁スイッチが切れていると操作できません。必ずスイッチを入れた状態で操作してください。',
  'We do not guarantee reliable operation due to factors such as the communication environment.':
    '通信環境などによって、動かないことがあります。',

  // Other texts
  'Average of this': '{{ value }}の平均',
  'By linking, you can check the amount of electricity used at home with the Orvel app. Once you have purchased the EneTalk main unit and completed registration with the dedicated app, you will be able to collaborate.':
    '連携すると、電気使用量をこのアプリで確認できます。エネトーク本体を購入し、専用アプリで登録を済ませると連携できます。',
  'By linking, you can operate your home water heater from the Orvel app. When registration is completed with the dedicated application, it will be possible to link.':
    '連携すると、給湯器をこのアプリで操作できます。専用アプリで登録を済ませると連携できます。',
  'Compatible models Noritz wireless LAN compatible remote control':
    '対応機種：ノーリツ製 無線LAN対応リモコン',
  'Compatible models Wireless LAN compatible remote controller made by Purpose (900 series)':
    '対応機種：パーパス製 無線LAN対応リモコン（900シリーズ）',
  'By linking, you can operate your home lighting and home appliances from the Orvel app. When registration is completed with the dedicated app, you will be able to collaborate.':
    '連携すると、照明や家電をこのアプリで操作できます。専用アプリで登録を済ませると連携できます。',
  'Compatible models SONY multifunction light': '対応機種：ソニー製 マルチファンクションライト',
  'By linking, you will be able to check the amount of electricity used this month and the point acquisition status of the power saving challenge with the Orvel app.':
    '連携すると、今月の電気使用量と節電チャレンジのポイント獲得状況をこのアプリで確認できます。',
  medium: '標準',
  high: '強',
  quiet: '静か',
  breeze: '微風',
} as const;
