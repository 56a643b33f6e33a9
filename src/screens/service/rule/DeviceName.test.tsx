import { fireEvent, screen } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { DeviceName } from './DeviceName';

const member = withCloud();

const data = { id: '10', ruleName: '玄関の防犯' };
const field = () => screen.getByLabelText('設置場所の名称');
const update = (name: string) => {
  fireEvent.changeText(field(), name);
  fireEvent.press(screen.getByRole('button', { name: '更新する' }));
};

test('sends a new name to the server, and keeps the sensors that another phone has added', async () => {
  const store = await member.signIn('hanako');
  const stored = member.cloud.store.ruleSettings.homea![0]!;
  stored.targetDevices = ['door1', 'window1', 'touch3'];
  mount(<DeviceName data={data} />, { store });
  update('  ');
  expect(member.getRequests()).toEqual([]);

  member.cloud.answer({ path: '/sites/homea/rule/settings/10', status: 500, times: 1 });
  update('裏口');
  await screen.findByText('名前を更新できませんでした');
  expect(field().props.value).toBe('裏口');

  update(' 裏口 ');
  await screen.findByText('更新しました。');
  expect(stored).toMatchObject({ name: '裏口', targetDevices: ['door1', 'window1', 'touch3'] });
});

test("updates the field when the service's name changes, but never overwrites typed text", async () => {
  const store = await member.signIn('hanako');
  const { rerender } = mount(<DeviceName data={{}} />, { store });
  // The service isn't loaded yet.
  expect(screen.getByRole('button', { name: '更新する' })).toBeDisabled();
  const showName = (ruleName: string) => rerender(<DeviceName data={{ id: '10', ruleName }} />);
  showName('玄関');
  expect(field().props.value).toBe('玄関');
  fireEvent.changeText(field(), '裏');
  showName('玄関');
  expect(field().props.value).toBe('裏');
  // Another phone has changed the name.
  showName('勝手口');
  expect(field().props.value).toBe('裏');
  fireEvent.changeText(field(), ' 裏口 ');
  showName('裏口');
  expect(field().props.value).toBe('裏口');
});

test('disables the field for members who may only read', async () => {
  const { access } = member.cloud.store.sites.homea!;
  for (const sub of Object.keys(access)) access[sub] = 'resident';
  mount(<DeviceName data={data} />, { store: await member.signIn('hanako') });
  expect(field().props.editable).toBe(false);
  expect(screen.getByRole('button', { name: '更新する' })).toBeDisabled();
});
