import { createPageLoadGuard } from './pageLoadGuard';

const FORM = 'https://member.example/form';
const CALLBACK = 'https://member.example/callback?token=1';

test('every page is told once, whether the phone asks before it loads or not', () => {
  const onAddress = jest.fn((address: string) => address !== CALLBACK);
  const loads = createPageLoadGuard();
  expect(loads.mayStart(FORM, onAddress)).toBe(true);
  expect(loads.mayGoOn(FORM, onAddress)).toBe(true);
  expect(onAddress).toHaveBeenCalledTimes(1);

  expect(loads.mayGoOn(CALLBACK, onAddress)).toBe(false);
  expect(loads.mayGoOn(CALLBACK, onAddress)).toBe(false);
  expect(onAddress).toHaveBeenCalledTimes(2);
});

test('what reads the phone never loads, and nobody is told of it', () => {
  const onAddress = jest.fn();
  expect(createPageLoadGuard().mayStart('file:///data/secret', onAddress)).toBe(false);
  expect(onAddress).not.toHaveBeenCalled();
});
