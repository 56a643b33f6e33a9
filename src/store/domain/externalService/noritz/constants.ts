/** The codes of this maker's heaters. */
export const NORITZ_CONSTANTS = {
  KIND: { BATH: 'bath', FLOOR_HEATING: 'floorHeating' },
  /** Used in commands. */
  MODE: {
    COMMON: { ON: '1', OFF: '2' },
    FLOOR_AIR: { ON: '1', OFF: '2', SET_TEMP: '3', ALL_OFF: '4' },
  },
  /** Used in the reported state. */
  FLAG: { COMMON: { ON: '1', OFF: '0' }, PRESENCE: { YES: '1', NO: '0' } },
  BATH: { MAX_AMOUNT: 11 },
  FLOOR_AIR: {
    MAX_TEMP_LEVEL: 9,
    /** The name of a floor until the member gives it another one. */
    CODE_LIST: {
      '001': '床暖房1',
      '002': '床暖房2',
      '003': '床暖房3',
      '004': '床暖房4',
      '005': '床暖房5',
      '006': '床暖房6',
      '011': 'リビング',
      '012': 'リビング2',
      '021': 'ダイニング',
      '022': 'ダイニング2',
      '031': 'キッチン',
      '032': 'キッチン2',
      '041': '和室',
      '051': '寝室',
      '061': '子供部屋',
      '062': '子供部屋2',
      '071': '浴室',
      '081': '脱衣室',
    },
  },
  ERROR_CODE: {
    '0000': '正常終了',
    '0001': 'INPUTパラメータが不定',
    '0002': 'クライアントアプリがアカウントリンクされていない',
    '0003': 'サーバがリモコンから受信したデータが不定',
    '0004': 'リモコンから受信がない',
    '0201': '遠隔操作が禁止状態',
    '0202': 'わかすすアプリまたはクライアントアプリから、同一リモコンにシステム操作中',
    '0203': '一定時間超過してリモコンからの応答がないため、タイムアウトと判断',
    '0204': 'リモコンからの応答待ち',
    '0205': 'リモコンから受信した応答結果が「エラー」',
    9999: 'システムエラー',
  },
} as const;
