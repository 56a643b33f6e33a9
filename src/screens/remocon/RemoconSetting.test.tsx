import { screen } from '@testing-library/react-native';

import { mount } from '@/view/testing/mount';

import { remoconLib } from './lib/remoconLib';
import { RemoconSetting } from './RemoconSetting';

const { getMakers, getRemocons } = remoconLib.helper;

test.each([true, false])('a maker has models: %s, and so has the choice', (hasModels) => {
  const { maker } = getMakers('0').find(
    (one) => !!getRemocons('0', one.maker).length === hasModels,
  )!;
  const model = `00${Number(maker).toString(16).padStart(2, '0')}0000`;
  mount((props) => <RemoconSetting {...props} />, {
    params: { mode: 'update', remocon: { category: 'tv', name: 'テレビ', model } },
  });
  const models = screen.getByRole('combobox', { name: '型番' });
  if (hasModels) expect(models).toBeEnabled();
  else expect(models).toBeDisabled();
});
