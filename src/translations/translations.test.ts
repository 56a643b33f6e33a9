import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { t, tAuth, type TextKey } from '.';
import { authVocabulary } from './authVocabulary';
import { translations } from './translations';

const texts: Record<string, string> = Object.assign(
  {},
  ...translations.common.map((read) => read()),
);

test('includes all files of the folder `tables`', () => {
  const files = readdirSync(join(__dirname, 'tables'));
  const tables = files.map((file) =>
    jest.requireActual<Record<string, object>>(`./tables/${file}`),
  );
  const keys = tables.flatMap((table) => Object.keys(Object.values(table)[0]!));
  expect(keys.filter((key) => !Object.hasOwn(texts, key))).toEqual([]);
});

test('every key that a text contains has a text', () => {
  const dangling = Object.values(texts).flatMap((text) =>
    [...text.matchAll(/\$t\(([^){]+)\)/g)].map(([, key]) => key!).filter((key) => !(key in texts)),
  );
  expect(dangling).toEqual([]);
});

test('no text was left in English', () => {
  const sameInJapanese =
    /^$|^(TV|pt|kWh|℃|ORVEL\n(HUB|SENSOR)|[+-]\{\{ count \}\}|\{\{ guidanceUrl \}\}|[ー -]+|\(\{\{savingUsage\}\}kWh\))$/;
  const japanese = /[\u3040-\u30ff\u4e00-\u9fff]/;
  const english = Object.entries({ ...texts, ...authVocabulary }).filter(
    ([, text]) => !japanese.test(text) && !sameInJapanese.test(text),
  );
  expect(english).toEqual([]);
});

// Screens search the translated sentence for the translated word and colour it.
test.each<[TextKey, TextKey | 'LED']>([
  [
    'Remove the cover of the orvel sensor and press the Reset button. The LED will blink green.',
    'Reset button',
  ],
  [
    'Remove the cover of the orvel sensor and press the Reset button. The LED will blink green.',
    'LED',
  ],
  ['The status indicator LED on the CO2 model flashes blue for 10 seconds.', 'Flashing blue'],
  [
    'Confirm that the other communication lamp on the right side is blinking blue, and press the reset button below.',
    'Flashing blue',
  ],
  ['* Other communication lamps on the Orvel Cellular main unit flash red.', 'Flashing red'],
  ['1. Remove the orvel sensor cover and press the Reset button.', 'Reset button'],
  [
    '2. While the LED is blinking Blue, [Open] or [Close] is displayed by bringing the dedicated magnet close to the \ufe0e mark side on the back.',
    'Green',
  ],
  [
    '2. While the LED is blinking Blue, [Open] or [Close] is displayed by bringing the dedicated magnet close to the \ufe0e mark side on the back.',
    'LED',
  ],
  [
    '1. Remove the cover of the sensor you want to check and press the reset button.',
    'Reset button',
  ],
  ['2. If a sensor is found, it will be displayed in Blue below.', 'Blue'],
])('the text for "%s" contains that for "%s"', (sentence, word) => {
  expect(t(sentence)).toContain(word === 'LED' ? word : t(word));
});

test('prevents line breaks inside common words, also on the sign-in screens', () => {
  const toWhole = (word: string) => [...word].join('\u2060');
  for (const word of ['もう一度', 'ください']) {
    const whole = toWhole(word);
    expect(t('An error has occurred. Please try again after a while.')).toContain(whole);
    expect(tAuth('Registration failed. Please register again.')).toContain(whole);
  }
});

// Screens compose these sentences, so the parts must fit together in Japanese.
test.each([
  [
    `${t('Than those with the same attribute')}1,200${t('Monetary unit')}${t('It is higher')}`,
    '似たご家庭より1,200円高いです',
  ],
  [
    `${t('With people with the same attributes')}${t('About the same')}${t('is')}`,
    '似たご家庭とほぼ同じです',
  ],
  [`${t('Until acquisition')} 70${t('Point unit')}`, '獲得まであと 70pt'],
  [
    `${t('Until the next target', { target: 'Gift card' })}${t('After')}70${t('Point unit')}`,
    '次のギフトカードまであと70pt',
  ],
  [`${t('than last month')} + 300${t('Monetary unit')}`, '先月より + 300円'],
])('%s', (glued, sentence) => {
  expect(glued).toBe(sentence);
});
