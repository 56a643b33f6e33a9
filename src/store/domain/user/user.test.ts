import { domain } from '@/store/domain';

const { getUser } = domain.selectors.user;

test('shows the mobile number of a member who signed up with it', () => {
  const called = (user: object) => getUser({ core: { user: { user } } } as never).email;
  const member = { email: 'a@mail.example', phone_number: '+819012345678' };
  expect(called({ ...member, phone_number_verified: true })).toBe('09012345678');
  expect(called({ ...member, phone_number_verified: true, email_verified: true })).toBe(
    'a@mail.example',
  );
});
