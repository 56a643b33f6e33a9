import type { TextKey } from './translations';

/** The texts of the sign-in screens that differ from the rest of the app, such as "Confirm". */
export const authVocabulary = {
  // Signing in and up, codes, buttons
  'Sign in to your account': 'ログイン',
  'Create a new account': '新規アカウント登録',
  'Email address or phone number': 'メールアドレスまたは携帯電話番号',
  'Forgot Password?': 'パスワードをお忘れですか？',
  'Forgot Password': 'パスワードの再設定',
  'About Forgot Password': 'パスワードの再設定について',
  'Change Password': '新しいパスワードの登録',
  'About Sign In': 'ログインについて',
  'Sign Up': '新規登録',
  'About Sign Up': '新規登録について',
  'Already registered': 'すでに登録済みの方',
  'Service introduction': 'サービス紹介',
  'About Confirm a Code': '認証コードについて',
  Confirm: '認証',
  'Resend code': '認証コードを再送信する',
  'Back to Sign In': 'ログインに戻る',
  'Confirm Sign Up': '登録の認証',
  'Confirmation Code': '認証コード',
  'Setting a new password': '新しいパスワードの設定',
  Submit: '提出',
  Start: '始める',

  // Profile and terms
  Agree: '同意する',
  'Privicy Terms': '利用規約',
  Confirmation: '確認',
  'Residential type and Household size': '住居タイプと世帯人数',
  'I agree to the terms of use': '利用規約に同意する',
  'Official registration': '本登録',
  'Login with temporary ID succeeded. I will do this registration.':
    '仮IDでログインしました。続いて、本登録を行います。',

  // Reading the customer ID
  'Read customer ID': 'お客さまIDの読み取り',
  'Customer ID manual registration': 'お客さまIDの手入力登録',
  'Please read the customer ID (QR code or barcode) required for using the service.':
    'サービスのご利用に必要なお客さまID（二次元コードまたはバーコード）を読み取ってください。',
  'Please input the customer ID (QR code or barcode) required for using the service.':
    'サービスのご利用に必要なお客さまID（二次元コードまたはバーコードの番号）を入力してください。',
  Example: '例）',
  QR: '二次元コード',
  Barcode: 'バーコード',
  'Check the details of the error. It will be readable again after 5 seconds.':
    'エラーの内容を確認してください。\n5秒後にもう一度読み取れます。',
  'About customer ID registration': 'お客さまIDの登録について',

  // Verification by e-mail or telephone
  'Register your mobile phone number instead': '携帯電話番号で登録する',
  'Register your email address instead': 'メールアドレスで登録する',
  'Registered mobile phone number': '登録済みの携帯電話番号',
  'The registered mobile phone number. Authenticating will delete the previously set up account. Are you sure?':
    '登録済みの携帯電話番号です。認証すると、以前のアカウントは削除されます。よろしいですか？',
  'Phone authentication': '電話認証',
  'Click here for phone verification': '電話での認証はこちら',
  'Resend the verification code. If you do not receive the confirmation code, please try the phone verification.':
    '認証コードを再送信します。届かない場合は、電話認証をお試しください。',
  'There will be an incoming call within a few minutes, so please enter the 4-digit verification code that will be played by voice.':
    '数分以内にお電話します。音声でお伝えする4桁の認証コードを入力してください。',
  "Didn't receive the verification code?": '認証コードが届きませんか？',
  'Please log in with your registered email address or mobile phone number and password.':
    '登録したメールアドレスまたは携帯電話番号と、パスワードでログインしてください。',
  'Enter the confirmation code sent to your e-mail address or telephone number and reset it with a new password.':
    'メールアドレスまたは携帯電話番号に届いた認証コードを入力し、新しいパスワードを設定してください。',
  'Enter your registered email address or mobile phone number to set a new password.':
    '登録したメールアドレスまたは携帯電話番号を入力し、新しいパスワードを設定してください。',

  // What the profile is for
  'All set information can be changed at any time.': '設定した情報は、いつでも変更できます。',
  'Optimal information will be provided based on the settings you have made.':
    '設定内容に合わせて、お客さまに合った情報をお届けします。',
  'The set photo is displayed on the home screen.': '設定した写真が、ホーム画面に表示されます。',
  'It will be the nickname displayed when using Orvel. ※ It is a required input field.':
    'オルヴェルで表示されるニックネームです。\n※必須項目です。',
  'You can check the temperature and humidity of the target area, and environmental information such as PM2.5.':
    'お住まいの地域の温度・湿度や、PM2.5などの環境情報を確認できます。',
  'By setting your living environment and the number of households, you will be provided with information tailored to your living environment in the future.':
    'お住まいの環境と世帯人数を設定すると、今後、暮らしに合った情報をお届けします。',

  // Entering an ID or a password
  'Please enter the e-mail address registered as Orvel ID when the customer registered.':
    '会員登録のときにオルヴェルIDとして登録したメールアドレスを入力してください。\nドメイン指定受信をしている方は、「{{ mailDomain }}」からのメールを受信できるように設定してください。',
  'Please enter the mobile phone number registered as Orvel ID when you registered as a member.':
    '会員登録のときにオルヴェルIDとして登録した携帯電話番号を入力してください。',
  'Enter the email address that you want to use as a Orvel ID in the future.':
    '今後オルヴェルIDとして使うメールアドレスを入力してください。\nドメイン指定受信をしている方は、「{{ mailDomain }}」からのメールを受信できるように設定してください。',
  'Please enter the mobile phone number that the customer wants to use as a orvel ID in the future.':
    '今後オルヴェルIDとして使う携帯電話番号を入力してください。',
  'Please set a password of 8 characters or more including one-byte alphanumeric characters for safe use. It is recommended that you change your password occasionally.':
    '安全にお使いいただくため、半角英数字を含む8文字以上のパスワードを設定してください。ときどき変更することをおすすめします。',
  'Please enter 8 or more characters including half-width alphanumeric characters for the password you will use for future logins.':
    '今後のログインに使うパスワードを、半角英数字を含む8文字以上で入力してください。',
  'Membership registration is required for use.': 'ご利用には会員登録が必要です。',
  'Please enter the confirmation code sent to your email address or mobile phone number.':
    'メールアドレスまたは携帯電話番号に届いた認証コードを入力してください。',
  'A 6-digit confirmation code required for authentication. If authentication fails, please execute Resend code.':
    '認証に必要な6桁のコードです。認証できない場合は、「認証コードを再送信する」を押してください。',
  'Please enter a combination of half-width alphabets, numbers and symbols with at least 8 characters.':
    '半角の英字・数字・記号を組み合わせて、8文字以上で入力してください。',
  'Enter your e-mail address or the 6-digit confirmation code you received at your mobile phone number.':
    'メールアドレスまたは携帯電話番号に届いた6桁の認証コードを入力してください。',
  'It is necessary to set a password for login of ORVEL app. Please enter a password of 8 characters or more including half-width alphanumeric characters.':
    'このアプリにログインするためのパスワードが必要です。半角英数字を含む8文字以上で入力してください。',

  // Customer ID, starter kit and invitations
  'Customer ID that needs to be inquired.': 'お問い合わせの際に必要なお客さまIDです。',
  'To use this, you need to register the starter kit bar code.':
    'ご利用には、スターターキットのバーコードの登録が必要です。',
  'If reading fails': '読み取れない場合',
  'Check that it starts with the bar code SN: ORVSK. If you still cant read it, try to input manually.':
    '「SN: ORVSK」で始まるバーコードか確認してください。それでも読み取れない場合は、手入力をお試しください。',
  'Manually enter the 14-digit product number printed on the bar code.':
    'バーコードに印刷された14桁の製品番号を入力してください。',
  'Invited email address': '招待されているメールアドレス',
  'This is an email address invited by another user. If I make a new registration, the invitation will be invalid.':
    'ほかのユーザーから招待されているメールアドレスです。新規登録すると、招待は無効になります。',

  // The member site
  'Member login': '会員ログイン',
  'New member registration free': '新規会員登録（無料）',
  'If you have already registered as a member of Lumadex, please use the app by entering the ID and password used to log in to the Lumadex member site from "Login". In the following cases, you will need to log in again.':
    'ルマデックスの会員登録がお済みの方は、「ログイン」から、ルマデックス会員サイトのIDとパスワードを入力してご利用ください。次の場合は、もう一度ログインが必要です。',
  'When the app has not been used for 3 months or more, when the password has been changed, etc.':
    '・３ヶ月以上アプリのご利用がなかった時\n・パスワード変更をされた時\u3000等',
  'If you have not registered as a member of Lumadex, please register as a member from New Member Registration Free. After completing the membership registration, you will be able to use the services of this application.':
    'ルマデックスの会員登録がお済みでない方は、「新規会員登録（無料）」から登録してください。会員登録が完了すると、アプリのサービスをご利用いただけます。',
  'Precautions when using': 'ご利用上の注意',
  'From the viewpoint of preventing unauthorized use, points exchange is restricted for 3 days for customers who log in from a new terminal. We apologize for any inconvenience, and thank you for your understanding.':
    '不正利用を防ぐため、新しい端末でログインしたお客さまは、3日間ポイント交換をご利用いただけません。ご不便をおかけして申し訳ございませんが、ご理解をお願いします。',
  'member login': '会員ログイン',
  'Only those who are registered in Lumadex can use the services of this application.':
    'このアプリをご利用いただけるのは、ルマデックスの会員の方だけです。',
  'Some services are restricted when you log in to the app for the first time. For details, please check the help at the top right of the screen.':
    'はじめてアプリにログインしたときは、一部のサービスに制限があります。詳しくは、「会員ログイン」の横の「？」を押してご覧ください。',
  'Here are the members': '会員の方はこちら',
  'Click here for new member registration free': '新規会員登録（無料）はこちら',
  'New member registration': '新規会員登録',

  // Profile fields
  'Please enter the date of birth. This is a required item.':
    '誕生年月を選んでください。\n※必須項目です。',
  'Please enter your gender. This item is required to be entered.':
    '性別を選んでください。\n※必須項目です。',
  'Please enter your occupation.': '職業を選んでください。',
  'Please enter the type of residence.': '住居形態を選んでください。',
  'Please enter the householdType.': '家族構成を選んでください。',

  // Checks and errors
  'Please enter your nickname.': 'ニックネームを入力してください。',
  'Please enter your verification code.': '認証コードを入力してください。',
  'Please do verification code verification.': '認証コードで認証してください。',
  'Please confirm the password at the time of member registration.':
    '会員登録のときのパスワードを確認してください。',
  'Please check your email address.': 'メールアドレスを確認してください。',
  'Please check the input fields.': '入力内容を確認してください。',
  'Please make sure that your email address is entered correctly.':
    'メールアドレスが正しく入力されているか確認してください。',
  'Please make sure that your mobile phone number is entered correctly.':
    '携帯電話番号が正しく入力されているか確認してください。',
  'The e-mail address you entered has already been registered.':
    '入力されたメールアドレスは、すでに登録されています。',
  'The entered email address has not been registered.':
    '入力されたメールアドレスは、登録されていません。',
  'It is a verified e-mail address.': '認証済みのメールアドレスです。',
  'Invalid verification code.': '認証コードが正しくありません。',
  'The password should be set to at least 8 characters including alphanumeric symbols.':
    'パスワードは、英字・数字・記号を含む8文字以上で設定してください。',
  'An error has occurred. Please wait for a while and try again.':
    'エラーが発生しました。しばらくしてからもう一度お試しください。',

  // Registering the customer ID
  'Cannot register because the format is different. Please read the correct customer ID by referring to the "?"':
    '形式が異なるため、登録できません。「？」を参考に、正しいお客さまIDを読み取ってください。',
  'This is the customer ID that has already been registered. Please try with another customer ID.':
    'すでに登録されているお客さまIDです。別のお客さまIDでお試しください。',
  'Registration failed. Please read the customer ID again.':
    '登録できませんでした。お客さまIDをもう一度読み取ってください。',
  'Registration failed. Please input the customer ID again.':
    '登録できませんでした。お客さまIDをもう一度入力してください。',
  'Registration failed. Please register again.': '登録できませんでした。もう一度登録してください。',
  'About reading customer ID': 'お客さまIDの読み取りについて',
  'The entered customer ID': '入力されたお客さまID',
  'is has already been registered.': 'は\n既に登録済みです。',
  'If there are no mistakes, press Register.': '間違いがなければ、「登録する」を押してください。',
  'You cannot log in because it has not been opened yet.': '契約開始日前のためログインできません。',
} as const;

/** Keys for which the sign-in screens use the same text as the rest of the app. */
type SharedKey = Extract<
  TextKey,
  | 'Email'
  | 'Phone number'
  | 'Password'
  | 'Nickname'
  | 'Sign In'
  | 'Sign Out'
  | 'Register'
  | 'Confirm a Code'
  | 'New password'
  | 'Send'
  | 'Delete'
  | 'Resetting'
  | 'Required'
  | 'Postal Code'
  | 'Skip'
  | 'Profile Setting'
  | 'About Profile Setting'
  | 'Residential type'
  | 'Household size'
  | 'Profile Photo'
  | 'Show password'
  | 'Next'
  | 'Customer ID'
  | 'birthMonth'
  | 'gender'
  | 'occupation'
  | 'housingForm'
  | 'householdType'
  | 'year'
  | 'month'
  | 'Attempt limit exceeded, please try after some time.'
>;

export type AuthTextKey = SharedKey | keyof typeof authVocabulary;
