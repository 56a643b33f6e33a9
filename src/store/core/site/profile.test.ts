import {
  checkDisabledRegister,
  existsAddress,
  isFixedAddress,
  toChangedSiteAttribute,
} from './profile';

test.each([
  [
    'clears the boil-up answer without an electric water heater',
    { waterheaterType: 'gas', boilupType: 'yes' },
    null,
  ],
  [
    'stores the boil-up answer with an electric water heater',
    { waterheaterType: 'electric', boilupType: 'yes' },
    'yes',
  ],
  [
    'keeps a stored answer if the new one is null',
    { waterheaterType: 'electric', boilupType: null },
    'no',
  ],
])('a change of the profile %s', (_, changes, boilupType) => {
  const current = Object.freeze({ gender: 'female', boilupType: 'no' });
  expect(toChangedSiteAttribute(current, changes)).toEqual({
    gender: 'female',
    waterheaterType: changes.waterheaterType,
    boilupType,
  });
});

test.each<[string, Parameters<typeof checkDisabledRegister>, boolean]>([
  [
    'can be saved with a gas heater and no boil-up answer',
    ['car', 'gas', null, 'pv', false],
    false,
  ],
  [
    'cannot be saved with an electric heater and no boil-up answer',
    ['car', 'electric', null, 'pv', true],
    true,
  ],
  [
    'can be saved with an electric heater and a boil-up answer',
    ['car', 'electric', 'night', 'pv', true],
    false,
  ],
  [
    'cannot be saved without an answer about the car',
    [undefined, 'gas', 'night', 'pv', false],
    true,
  ],
])('the profile form %s', (_, answers, isDisabled) => {
  expect(checkDisabledRegister(...answers)).toBe(isDisabled);
});

test('locks a complete address for residents in `fixedAddressGroup`', () => {
  const site = { groupId: 'minato-tower', sharedSiteType: 'resident' } as const;
  const address = { zipcode: '1080001', city: '港区' };
  expect(isFixedAddress({ site, address })).toBe(true);
  expect(isFixedAddress({ site, address: { ...address, zipcode: '108' } })).toBe(false);
  expect(isFixedAddress({ site: { ...site, sharedSiteType: 'owner' }, address })).toBe(false);
  expect(isFixedAddress({ site: { ...site, groupId: 'other' }, address })).toBe(false);
  expect(existsAddress(null)).toBe(false);
});
