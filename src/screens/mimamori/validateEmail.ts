/** Rarer forms are slips of the finger more often than addresses. */
const ADDRESS = /^[\w+-]+(\.[\w+-]+)*@([a-z\d][a-z\d-]*\.)+[a-z]{2,}$/i;

/** Whether a text, as it was typed, is an address that the list doesn't have yet. */
export const validateEmail = (text: string, list: readonly { address: string }[]): boolean =>
  ADDRESS.test(text) && !list.some(({ address }) => address === text);
