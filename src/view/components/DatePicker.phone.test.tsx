import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';

import { mount } from '../testing/mount';
import { DatePicker } from './DatePicker';

const at = (text: string) => new Date(`${text}+09:00`).getTime();

jest.replaceProperty(Platform, 'OS', 'android');
const open = jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation(jest.fn());
const dismiss = jest.spyOn(DateTimePickerAndroid, 'dismiss').mockResolvedValue(true);
const props = { visible: true, value: at('2026-12-02T18:40'), onClose: jest.fn() };
beforeEach(() => jest.clearAllMocks());

test("opens Android's dialog once, with the app's button labels, and calls the latest handler", () => {
  const [first, latest] = [jest.fn(), jest.fn()];
  const { rerender } = mount(<DatePicker {...props} onConfirm={first} />);
  rerender(<DatePicker {...props} onConfirm={latest} />);
  expect(open).toHaveBeenCalledTimes(1);
  const options = open.mock.lastCall![0];
  expect(options).toMatchObject({
    positiveButton: { label: '確認' },
    negativeButton: { label: 'キャンセル' },
  });
  const chosen = new Date(at('2026-12-01T18:40'));
  options.onValueChange?.({ nativeEvent: { timestamp: 0, utcOffset: 0 } }, chosen);
  expect(latest).toHaveBeenCalledWith(chosen.getTime());
  expect(first).not.toHaveBeenCalled();
});

test("closes Android's dialog when another screen opens", async () => {
  const { leave } = mount(<DatePicker {...props} mode="time" onConfirm={jest.fn()} />);
  expect(dismiss).not.toHaveBeenCalled();
  await leave();
  expect(dismiss.mock.calls).toEqual([['time']]);
});
