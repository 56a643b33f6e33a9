import { dateTime, i18n, missingKeys, numberFormat } from '.';
import { i18nUtil, translationBackend } from './engine';

const texts = {
  '': '',
  'Eco challenge.posi': 'シフト',
  'Target number': '{{ target }}は$t({{ target }})番',
  'Gift card': 'ギフト券',
  COLOR_blue: '青',
  'Is it {{ color }}?': '$t(COLOR_{{ color }})？',
  Ticketed: '{{ at, YYYY / M / D }}',
  'After minutes': '分後',
  'Survey number': '第{{surveyNo}}回',
  '10:00 Announcement': '10時のお知らせ',
};

beforeAll(() =>
  i18nUtil.init({
    modules: [
      translationBackend({
        ja: {
          name: '日本語',
          translationFileLoader: () => ({ common: [() => texts] }),
          dateLocaleLoader: async () => {},
        },
      }),
    ],
    options: { fallbackLanguage: 'ja', defaultNamespace: 'common', namespaces: ['common'] },
    setPostConfig: () => {},
    setPostLanguage: () => {},
  }),
);

test.each([
  ['Eco challenge.posi', {}, 'シフト'],
  ['10:00 Announcement', {}, '10時のお知らせ'],
  ['', {}, ''],
  ['constructor', {}, 'constructor'],
  ['Target number', { target: 'Gift card' }, 'Gift cardはギフト券番'],
  ['Is it {{ color }}?', { color: 'blue' }, '青？'],
  ['Survey number', { surveyNo: 3 }, '第3回'],
  ['Survey number', {}, '第回'],
  ['Ticketed', { at: dateTime('2026-03-05') }, '2026 / 3 / 5'],
  ['Ticketed', { at: '3月5日' }, '3月5日'],
  ['30$t(After minutes)', {}, '30分後'],
  ['<b>{{ name }}</b>', { name: 'A & B' }, '<b>A & B</b>'],
])('returns the text for %s with %j: %s', (key, values, expected) => {
  expect(i18n.t(key, values)).toBe(expected);
});

test('records unknown keys, but not unknown names', () => {
  missingKeys.clear();
  i18n.tName('実家の見守り');
  i18n.t('No such phrase');
  expect([...missingKeys]).toEqual(['No such phrase']);
});

test.each([
  [1234567, '0,0', undefined, '1,234,567'],
  ['12,345.67', '0,0.0', undefined, '12,345.7'],
  [1234.5678, '0,0.0', Math.floor, '1,234.5'],
  [-1.5, '0,0', Math.floor, '-2'],
  [0, '0,0.0', undefined, '0.0'],
])('formats %s with the pattern %s as %s', (value, pattern, round, expected) => {
  expect(numberFormat(value).format(pattern, round)).toBe(expected);
});
