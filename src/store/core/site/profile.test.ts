import {
  checkDisabledRegister,
  existsAddress,
  isFixedAddress,
  toChangedSiteAttribute,
} from './profile';

test.each([
  ['a boil-up answer needs electricity', { waterheaterType: 'gas', boilupType: 'yes' }, null],
  ['and stays with it', { waterheaterType: 'electric', boilupType: 'yes' }, 'yes'],
  ['what was not answered clears nothing', { waterheaterType: 'electric', boilupType: null }, 'no'],
])('answers about a home: %s', (_, changes, boilupType) => {
  const current = Object.freeze({ gender: 'female', boilupType: 'no' });
  expect(toChangedSiteAttribute(current, changes)).toEqual({
    gender: 'female',
    waterheaterType: changes.waterheaterType,
    boilupType,
  });
});

test.each<[string, Parameters<typeof checkDisabledRegister>, boolean]>([
  ['gas, without a boil-up answer', ['car', 'gas', null, 'pv', false], false],
  ['electric, without one', ['car', 'electric', null, 'pv', true], true],
  ['electric, with one', ['car', 'electric', 'night', 'pv', true], false],
  ['no car answer', [undefined, 'gas', 'night', 'pv', false], true],
])('a form about the home: %s', (_, answers, isDisabled) => {
  expect(checkDisabledRegister(...answers)).toBe(isDisabled);
});

test('an address is fixed for residents of a known building', () => {
  const site = { groupId: 'minato-tower', sharedSiteType: 'resident' } as const;
  const address = { zipcode: '1080001', city: '港区' };
  expect(isFixedAddress({ site, address })).toBe(true);
  expect(isFixedAddress({ site, address: { ...address, zipcode: '108' } })).toBe(false);
  expect(isFixedAddress({ site: { ...site, sharedSiteType: 'owner' }, address })).toBe(false);
  expect(isFixedAddress({ site: { ...site, groupId: 'other' }, address })).toBe(false);
  expect(existsAddress(null)).toBe(false);
});
