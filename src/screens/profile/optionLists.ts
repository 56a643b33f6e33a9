// The server stores the Japanese label itself, including its brackets.
const toPlain = (labels: readonly string[]) => labels.map((label) => ({ id: label, label }));

const toNumbers = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => String(first + index));

export const houseTypeList = [
  { id: 'house', label: '戸建' },
  { id: 'apartment', label: '集合住宅' },
];
export const householdSizeList = [1, 2, 3, 4, 5, 6].map((id) => ({
  id,
  label: id === 6 ? '6人以上' : `${id}人`,
}));
export const birthYearList = toPlain(toNumbers(1920, 2029));
export const birthMonthList = toPlain(toNumbers(1, 12));
export const genderList = toPlain(['男性', '女性', 'その他']);
export const occupationList = toPlain([
  '会社員(一般)',
  '会社員(役員)',
  '公務員',
  '学生',
  '主婦',
  '自営業',
  '無職',
  'その他',
]);
export const housingFormList = toPlain([
  '持ち家（戸建）',
  '持ち家（集合）',
  '賃貸（戸建）',
  '賃貸（集合）',
  '社宅等',
]);
export const householdTypeList = toPlain([
  '単身世帯',
  '夫婦のみの世帯',
  '二世代世帯（親と子）',
  '三世代世帯（親と子と孫）',
  'その他',
]);
