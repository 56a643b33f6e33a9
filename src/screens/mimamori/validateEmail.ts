/** Excludes unusual addresses, which are more often typing errors. */
const ADDRESS = /^[\w+-]+(\.[\w+-]+)*@([a-z\d][a-z\d-]*\.)+[a-z]{2,}$/i;

/** Whether a text is a valid email address that isn't in the list yet. */
export const validateEmail = (text: string, list: readonly { address: string }[]): boolean =>
  ADDRESS.test(text) && !list.some(({ address }) => address === text);
