import { isSeen, press, signIn, swipe, type, untilQuiet, untilSeen } from './hand';
import { HOME, openings, type Scene } from './scenes';

/** Signs in at the maker of the remote controllers, so that the home shows their cards. */
const signInAtMaker = async () => {
  await press(/^リモコンの登録$/);
  await untilQuiet();
  type('hanako@mail.corvane.example', 'hanako');
  await press(/^ログイン$/);
  await press(/^ホームへ$/);
};

const goHome = async () => {
  await untilQuiet();
  const way = [/^閉じる$/, /^戻る$/].find((name) => isSeen(name));
  if (way) {
    await press(way);
    await goHome();
  } else if (!isSeen(HOME)) await press(/^ホーム$/);
};

/** Signs in, and opens all screens that are measured, so that the phone stores their data. */
export const spendFirstDay = async () => {
  await signIn('hanako');
  await untilSeen(HOME);
  await untilQuiet();
  await signInAtMaker();
  for (const { prepare, act, sign } of Object.values<Scene>(openings)) {
    await untilQuiet();
    await prepare?.();
    await act!();
    await untilSeen(sign!);
    await goHome();
  }
  await untilQuiet();
  await press(/^メッセージ$/);
  while (!isSeen(/^お知らせ199$/)) {
    await untilQuiet();
    await swipe(/^お知らせ/);
  }
  await untilQuiet();
};
