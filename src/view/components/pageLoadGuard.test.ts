import { createPageLoadGuard } from './pageLoadGuard';

const FORM = 'https://member.example/form';
const CALLBACK = 'https://member.example/callback?token=1';

test('reports every page once, whether or not the phone asks before loading it', () => {
  const onAddress = jest.fn((address: string) => address !== CALLBACK);
  const loads = createPageLoadGuard();
  expect(loads.mayStart(FORM, onAddress)).toBe(true);
  expect(loads.mayGoOn(FORM, onAddress)).toBe(true);
  expect(onAddress).toHaveBeenCalledTimes(1);

  expect(loads.mayGoOn(CALLBACK, onAddress)).toBe(false);
  expect(loads.mayGoOn(CALLBACK, onAddress)).toBe(false);
  expect(onAddress).toHaveBeenCalledTimes(2);
});

test('rejects the address of a file on the phone, without reporting it', () => {
  const onAddress = jest.fn();
  expect(createPageLoadGuard().mayStart('file:///data/secret', onAddress)).toBe(false);
  expect(onAddress).not.toHaveBeenCalled();
});
