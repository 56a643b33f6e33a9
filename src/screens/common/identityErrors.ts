import { tAuth } from '@/translations';

/** The platform's answers carry their code; errors of the identity service are marked with it. */
export const codeOf = (error: Error): string | undefined => {
  const { response, code } = error as Error & {
    code?: string;
    response?: { data?: { code?: string } };
  };
  return response?.data?.code ?? code;
};

/** Whoever guesses at members learns no more from one of them than from another. */
const WRONG_INPUT = [
  'InvalidParameterException',
  'NotAuthorizedException',
  'UserNotFoundException',
];

/** Whether the member can mend it. */
export const isWrongInput = (error: Error) => WRONG_INPUT.includes(codeOf(error) ?? '');

export const toReason = (error: Error) =>
  tAuth(
    isWrongInput(error)
      ? 'Please check the input fields.'
      : 'An error has occurred. Please wait for a while and try again.',
  );
