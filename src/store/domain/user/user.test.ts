import { domain } from '@/store/domain';

const { getUser } = domain.selectors.user;

test('a member who signed up with a mobile number is called by it', () => {
  const called = (user: object) => getUser({ core: { user: { user } } } as never).email;
  const member = { email: 'a@mail.example', phone_number: '+819012345678' };
  expect(called({ ...member, phone_number_verified: true })).toBe('09012345678');
  expect(called({ ...member, phone_number_verified: true, email_verified: true })).toBe(
    'a@mail.example',
  );
});
