/** Texts as long as members really get them. */
export const long = {
  sentence:
    '郵便番号が見つかりません。もう一度お確かめください。電気の使用量は、毎月の検針日から次の検針日の前日までの合計です。',
  name: 'おばあちゃんの家の2階の寝室のエアコン',
  choice: 'ご家族のスマートフォンにも、窓やドアの開け閉めをお知らせする',
  button: 'お引越しのお手続きをはじめる前に確認する',
};
