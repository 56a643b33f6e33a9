import { isSeen, press, signIn, swipe, type, untilQuiet, untilSeen } from './hand';
import { HOME, openings, type Scene } from './scenes';

/** Members have cards of remotes as soon as they have an account at the maker of the controllers. */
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

/** The member signs in and has a look at everything. */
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
