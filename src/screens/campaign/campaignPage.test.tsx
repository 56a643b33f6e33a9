import { fireEvent, screen } from '@testing-library/react-native';

import { linkOpener } from '@/platform/linking';
import { mount } from '@/view/testing/mount';

import { MarkdownMessage } from './MarkdownMessage';
import { SurveyList } from './survey/SurveyList';
import { validateAnswers } from './validateAnswers';

test.each([
  ['radio', ['a', 'b'], [null, 'b'], [null, null]],
  ['checkbox', ['a', 'b'], ['a', 'b'], [null, null]],
  ['text', [], 'x', ''],
  ['elecContractId', [], '01-1-1', ''],
])('a required %s needs an answer', (type, items, answer, none) => {
  const question = { type, items, required: true };
  expect(validateAnswers([question], [{ answer }])).toEqual([]);
  const questions = [{ ...question, required: false }, question];
  expect(validateAnswers(questions, [{ answer: none }, { answer: none }])).toEqual([
    { no: 2, error: 'required' },
  ]);
});

test('a required question of an unknown kind never passes', () => {
  expect(validateAnswers([{ type: 'stars', required: true }], [{ answer: 'x' }])).toHaveLength(1);
});

test('numbers only the visible questions, and shows the given answers', () => {
  const onChangeValue = jest.fn();
  const toPage = (answer?: (string | null)[], text?: string) => (
    <SurveyList
      surveys={[
        { type: 'text', question: '一番', answer: text },
        { type: 'elecContractId', required: false, answer: '01-1-1' },
        { type: 'checkbox', question: '二番', items: ['a', 'b'], answer },
      ]}
      onChangeValue={onChangeValue}
    />
  );
  const { rerender } = mount(toPage());
  expect(screen.getByText('設問2')).toBeTruthy();
  expect(screen.queryByText('設問3')).toBeNull();
  expect(screen.queryByText('01-1-1')).toBeNull();
  const b = () => screen.getByRole('checkbox', { name: 'b' });
  fireEvent.press(b());
  expect(onChangeValue).toHaveBeenLastCalledWith({ index: 2, value: [null, 'b'] });
  expect(b()).not.toBeChecked();
  rerender(toPage([null, 'b'], 'はい'));
  expect(b()).toBeChecked();
  expect(screen.getByLabelText('一番')).toHaveDisplayValue('はい');
  fireEvent.press(b());
  expect(onChangeValue).toHaveBeenLastCalledWith({ index: 2, value: [null, null] });
});

test('renders the headings, lists, line breaks and links of a message', () => {
  const open = jest.spyOn(linkOpener, 'open').mockResolvedValue(undefined as never);
  mount(
    <MarkdownMessage
      message={
        '# 見出し\n一行\n二行\n\n3. 三\n4. 四\n\n中\n\n0) 零\n\n- 点\n\n[**地図**](https://example.com/map) <b>x</b>'
      }
    />,
  );
  expect(screen.getByRole('heading')).toHaveTextContent('見出し');
  expect(screen.getByText('一行\n二行')).toBeTruthy();
  for (const mark of ['3.', '4.', '1)', '・']) expect(screen.getByText(mark)).toBeTruthy();
  expect(screen.getByText(/<b>x<\/b>/)).toBeTruthy();
  fireEvent.press(screen.getByText('地図'));
  expect(open).toHaveBeenCalledWith('https://example.com/map');
});

test('renders bold text that ends with a Japanese bracket', () => {
  mount(<MarkdownMessage message="**「参加する」**を押してください" />);
  expect(screen.getByText('「参加する」を押してください')).toBeTruthy();
  expect(screen.getByText('「参加する」')).toHaveStyle({ fontWeight: 'bold' });
});

test('renders pictures between texts, and opens their links', () => {
  const open = jest.spyOn(linkOpener, 'open').mockResolvedValue(undefined as never);
  mount(
    <MarkdownMessage
      message={
        '上\n![屋根](https://example.com/roof.png)\n下\n\n[![地図](https://example.com/map.png)](https://example.com/map)'
      }
    />,
  );
  for (const words of ['上', '下']) expect(screen.getByText(words)).toBeTruthy();
  expect(screen.getByLabelText('屋根').props.source).toMatchObject([
    { uri: 'https://example.com/roof.png' },
  ]);
  fireEvent.press(screen.getByRole('link', { name: '地図' }));
  expect(open).toHaveBeenCalledWith('https://example.com/map');
});
