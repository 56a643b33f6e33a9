export const appServiceTexts = {
  // Home cards
  mimamori_service: 'みまもりサービス',
  'electricity bill': '電気料金',
  lumadex_point: 'ルマデックスポイント',
  'member_site top': '会員サイト Top',
  mimamori: 'みまもり',

  // Maintenance and errors
  'An authentication error has occurred. Please log out and then log in again.':
    '認証エラーが発生しました。いったんログアウトして、もう一度ログインしてください。',
  'It is under maintenance. We apologize for any inconvenience caused. Please wait for a while until the end.':
    'メンテナンス中です。ご不便をおかけして申し訳ございません。終了まで、しばらくお待ちください。',
  '4am to 6am every day': '4:00am〜6:00am\u3000毎日',
  'Regular maintenance': '※定期メンテナンス',
  'Irregular maintenance': '※不定期メンテナンス',
  'as needed': '随時',
  'It is currently under maintenance.': 'メンテナンス中です。',
  'We apologize for any inconvenience caused. Please wait for a while until the maintenance is completed.':
    'ご不便をおかけして申し訳ございません。メンテナンスが終わるまで、しばらくお待ちください。',

  // Contracts
  'Change the contract information to be displayed. If you like, please press Change.':
    '表示する契約情報を変更します。よろしければ「$t(Edit)」を押してください。',
  'Successful display switching': '表示切替成功',
  'The contract information to be displayed has been changed.': '表示する契約情報を変更しました。',
  'If you have multiple contracts, you can select one contract to display on the home screen':
    '複数の契約をお持ちの場合、ホーム画面に表示する契約を1つ選べます。',
  Contract: '契約',
  'Contract Plan': '契約プラン',
  'Contract list': '契約一覧',
  Contractor: '契約者様',
  'This home has no contracts to show.': 'この家には、表示できる契約がありません',
  'Customer No': 'お客さま番号',
  'Registered Address': '登録住所',
  'Eco challenge target customer no.posi': '$t(Eco challenge.posi)対象お客さま番号',
  'Customer numbers that are eligible to participate in the electricity conservation challenge are displayed. If the customer does not meet the conditions specified by our company, Not Eligible will be displayed.':
    '$t(saving challenge full name)・$t(shift challenge full name)の対象となるお客さま番号を表示しています。当社が定める条件を満たしていない場合は「$t(No target)」と表示されます。\n対象の契約を変更したい方は、コルヴァン電力お客さまセンター（{{ customerCentreTel }}）までご連絡ください。',
  'Modification method': '変更方法',
  'Select the contract electricity charge usage amount you want to display on the home screen from the contract list, and press Settings to switch the display.':
    'ホーム画面に電気料金・使用量を表示したい契約を契約一覧から選び、「$t(Setting)」を押すと切り替わります。',
  'You can change the contract information electricity charges, usage displayed on the home screen.':
    'ホーム画面に表示する契約情報（電気料金・使用量）を変更できます。',

  // Bill card
  'energy_common_For M month Y year': '{{ date, YYYY年M月 }}分',
  settlement_year_month_error: '- - - -年- -月分',
  settlement_period_error: '(-月-日〜-月-日)',
  'Empty card text': 'ーーー',
  unsettled: '未確定',
  'unsettled kWh': '- - -',
  approximate_claim_money: '概算料金',
  claim_money: '請求料金',
  energy_common_Usage_Polite: 'ご使用量',
  electricityBillCard_error_bill_text: 'ーーー 円',
  electricityBillCard_error_usage_text:
    'ご使用量\u3000- - -kWh\n- - - -年- -月分\n(-月-日〜-月-日)',

  // Point card
  'Expected expiration date of 0p': '-年-月-日',
  currrent_expected_to_expire: '直近失効予定',
  lumadexPointCard_error_currrent_expected_to_expire_text: '直近失効予定\u3000- - -pt\n(-年-月-日)',
  lumadexPointCard_error_point_text: 'ーーー pt',

  // Web links
  claim_money_detail: '請求料金詳細',
  approximate_claim_money_detail: '概算料金詳細',

  // Watching service
  Mimamori_support_service: '電気の見守りサポート',
  'Service addition failure': 'サービスを追加できませんでした',
  'Use the electric de watching support with the entered contents.':
    '入力した内容で、電気の見守りサポートを利用します。よろしいですか？',
  'Update Mimamori': '更新する',
  'We will update the notification level and email address you entered.':
    '入力した通知レベルとメールアドレスに更新します。よろしいですか？',
  'Confirmation of service suspension': 'サービス削除の確認',
  'Remove the watch support with electricity. Are you really sure?':
    '電気の見守りサポートを削除します。本当によろしいですか？',
  'service is not available': 'サービスをご利用いただけません',
  'The number of services that can be added has been exceeded.':
    'このサービスはすでに追加されています。変更は、ホームの「$t(Watching service)」からできます。',
  'Delete the registered email address. Are you really sure?':
    '登録済みのメールアドレスを削除します。本当によろしいですか？',
  'Input confirm': 'メールアドレスの削除',
  'Registration failure': '登録できませんでした',
  'The registered e-mail address is duplicated or the input format is incorrect.':
    'メールアドレスがすでに登録されているか、形式が正しくありません。入力内容を確認してください。',
  'Watching support with electricity': '電気の見守りサポート',
  'Watching service': '見守りサービス',
  'If set to high, the number of notifications will increase.':
    '※「$t(high_notification)」にすると、通知の回数が増えます。',
  'Please adjust the settings according to the mail delivery status.':
    '※メールの届き方に合わせて調整してください。',
  'Please set the notification level.': '通知レベル（高・中・低）を設定してください。',
  'The recommended notification level is medium at the beginning.':
    '※最初は「$t(middle_notification)」をおすすめします。',
  high_notification: '高',
  low_notification: '低',
  middle_notification: '中',
  notification_level: '通知レベル',
  'Please register the e-mail address of the notification destination.':
    '通知先のメールアドレスを登録してください。',
  'e-mail address of the notification destination': '通知先メールアドレス（最大３件）',
  'mail address input example': '例）xxxx@xxxx.xx',
  'Registered email address': '登録済みメールアドレス（最大3件）',
  'We recommend that you explain this service to the notification e-mail address in advance.':
    '※通知先の方には、このサービスについて事前にご説明いただくことをおすすめします。',
  'We will notify you of the service to the registered notification email address.':
    '※登録した通知先のメールアドレスに、サービスのご案内をお送りします。',
  'If you have any questions about this service, please check the FAQ.':
    'ご不明な点は、よくあるご質問へ',
  'Please check here for details of this service.': 'サービスの詳細はこちら',
  'Address of the user (the person being watched over)': 'ご利用者さま（見守られる方）のご住所',
  'Service Detail': 'サービス詳細',
  'Please check the frequently asked questions.': 'よくあるご質問をご確認ください。',
  'Regarding the conditions of use': 'ご利用条件については',
  'sorry. Customers cannot use the electric de watching support.':
    '申し訳ございません。お客さまは電気の見守りサポートをご利用いただけません。',
  '(helpDialog)If the daily electricity usage of this application user (watched person) does not meet the set standard (notification level), the registered e-mail address will be notified.':
    'アプリ利用者さま（見守られる方）の1日の電気使用量が、設定した基準（通知レベル）に満たない場合、登録したメールアドレスにお知らせします。',
  'Please check': 'をご確認ください。',
  "Setting the notification level to'high'will raise the standard for electricity usage and may result in more notifications.":
    '※通知レベルを「$t(high_notification)」にすると、電気使用量の基準が上がり、通知が増えることがあります。',
  'You can register up to 3 e-mail addresses.': '※メールアドレスは3件まで登録できます。',
  'for the watching service.': '※見守りサービスについては',
  'the terms of use': '利用規約',
  'Choose the contract to watch over.': '見守られる方のご契約を選んでください。',

  // Other texts
  mimamori_service_detail: 'みまもりサービス詳細',
} as const;
