import { toTutorialData } from './tutorialData';

const toFile = (image: unknown) =>
  (image as { testUri: string } | undefined)?.testUri.split('/').at(-1);

test.each([
  [
    'kanni001',
    { model: 'gasalarm' },
    'orvel',
    'ガス警報器',
    'image_iot_security-manual_gas-alarm.svg',
  ],
  ['kanni001', undefined, 'orvel', 'オルヴェルハブ', 'image_iot_security-manual.svg'],
  ['seika004', { model: 'orvelm' }, undefined, 'オルヴェルセルラー', 'image_iot_life-manual.svg'],
  ['nechu005', {}, undefined, '対象機器', 'image_iot_heatstroke-manual.svg'],
  ['', {}, 'constructor', '対象機器', undefined],
  ['kanki006', { model: 'orvel' }, undefined, 'オルヴェルハブ', undefined],
])('the tutorial of %p on %p, first model %p: %s', (key, device, initialModel, name, file) => {
  const data = toTutorialData({ key, device, initialModel });
  expect(data.name).toBe(name);
  expect(toFile(data.images.manualImage)).toBe(file);
});
