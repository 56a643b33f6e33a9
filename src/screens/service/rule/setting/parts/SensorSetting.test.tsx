import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import type { HubChoice } from './sensorChoice';
import { SensorSetting } from './SensorSetting';

const member = withCloud();

const toSensors = (...ids: string[]) =>
  ids.map((id) => ({ id, name: id, checked: id === 'door1' }));
const hubs: HubChoice[] = [
  { id: 'a', name: '一階', model: 'orvelm', checked: true, mappedSensors: [] },
  { id: 'b', name: '二階', model: 'orvel', mappedSensors: toSensors('co2a') },
];
hubs[0]!.mappedSensors = toSensors('door1', 'window1', 'touch3');

const open = async (type?: string) => {
  const onChangeValue = jest.fn();
  const Form = () => {
    const [orvels, setOrvels] = useState<readonly HubChoice[]>(hubs);
    onChangeValue.mockImplementation(setOrvels);
    return <SensorSetting orvels={orvels} type={type} onChangeValue={onChangeValue} />;
  };
  mount(<Form />, { store: await member.signIn('hanako') });
  await press('センサー設定');
  return onChangeValue;
};
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const touch = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));
const turnTo = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const getChosen = () => screen.queryAllByRole('checkbox', { checked: true }).length;

test('limits the selection to the sensors of one hub, and to the number that the hub supports', async () => {
  const onChangeValue = await open();
  touch('リビングの窓');
  touch('寝室');
  screen.getByText(/センサーは2台までです/);
  await press('確認');
  expect(getChosen()).toBe(2);

  turnTo('二階');
  expect(getChosen()).toBe(0);
  turnTo('一階');
  expect(getChosen()).toBe(1);
  touch('寝室');
  await press('設定');
  expect(onChangeValue).toHaveBeenCalledTimes(1);
  screen.getByText('door1');
  screen.getByText('touch3');
});

test('replaces the selected sensor if only one is allowed, and drops the change on "cancel"', async () => {
  const onChangeValue = await open('radio');
  touch('寝室');
  expect(getChosen()).toBe(1);
  await press('キャンセル');
  expect(onChangeValue).not.toHaveBeenCalled();
  screen.getByText('door1');
});
