import { tAuth } from '@/translations';

/** Returns the code of an error, which comes from a server's response or the identity service. */
export const codeOf = (error: Error): string | undefined => {
  const { response, code } = error as Error & {
    code?: string;
    response?: { data?: { code?: string } };
  };
  return response?.data?.code ?? code;
};

/** All of these show the same message, so that nobody can find out who is a member. */
const WRONG_INPUT = [
  'InvalidParameterException',
  'NotAuthorizedException',
  'UserNotFoundException',
];

/** Whether the member can solve the problem by changing the input. */
export const isWrongInput = (error: Error) => WRONG_INPUT.includes(codeOf(error) ?? '');

export const toIdentityErrorText = (error: Error) =>
  tAuth(
    isWrongInput(error)
      ? 'Please check the input fields.'
      : 'An error has occurred. Please wait for a while and try again.',
  );
