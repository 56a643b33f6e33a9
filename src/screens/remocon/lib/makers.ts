const names = [
  ...['Panasonic', 'ソニー', 'NEC', '東芝', 'Pioneer', 'シャープ', 'I-O データ', 'J:COM'],
  ...['ピクセラ', 'LG電子', 'グリーンハウス', 'ディーオン', 'スカパー!', 'QTEC', '三菱電機'],
  ...['シャトルテック', 'ダイキン', 'コロナ', '富士通ゼネラル', '日立', '山善', 'ニトリ'],
  ...['アイリスオーヤマ', 'オーデリック', '大光電機', 'DENON', 'ドウシシャ', 'オンキヨー'],
  ...['アップル', 'オーム電機', 'ヤマハ', 'ひかりTV', 'キシマ', 'オーエスプラスe', 'マランツ'],
  ...['タカラトミー', 'ラトックシステム', '日本オムニグロー', 'アイロボット', 'コイズミ'],
  ...['テクノス', 'マイコンソフト', 'アスロック', 'イーサプライ', 'わがんせ', '共立電子産業'],
  ...['デロンギ', 'ケーブルテレビ', 'アピックス', 'ダイソン', 'ハイセンス', 'タキズミ', 'ユアサ'],
  ...['QNAP', 'SKNET', 'WY', 'ESEOE', 'FSLiving', 'フナイ', '三菱重工', 'ツインバード'],
  ...['ナショナル', 'Deadou', 'eiga.example', '阪和', 'USEN', 'ジョワイユ', 'ニチベイ'],
  ...['タチカワブラインド', 'エスキュービズ'],
];

export interface Maker {
  /** The index in `makerList`, as a string. */
  maker: string;
  name: string;
}

export const makerList: readonly Maker[] = names.map((name, index) => ({
  maker: String(index),
  name,
}));

const toDevType = (name: string, codes: number[]) => ({
  name,
  makers: codes.map((code) => makerList[code]!),
});

/** The kinds of appliances, and who makes them. */
export const devType: Record<string, { name: string; makers: Maker[] }> = {
  '0': toDevType('テレビ', [
    ...[0, 1, 3, 5, 6, 7, 8, 9, 10, 11, 12, 14, 19, 31, 47, 50, 54, 58, 63, 65, 66, 69],
  ]),
  '2': toDevType('エアコン', [0, 3, 5, 14, 16, 17, 18, 19, 22, 59]),
  '3': toDevType('照明', [
    ...[0, 2, 3, 5, 19, 20, 21, 22, 23, 24, 25, 32, 37, 39, 43, 45, 51, 55, 56, 57, 61, 62, 64],
  ]),
};
