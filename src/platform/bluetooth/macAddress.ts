/** Returns a MAC address in lower case and without colons. Servers and sensors may send both. */
export const toPlainMacAddress = (address?: string | null) =>
  (address ?? '').replaceAll(':', '').toLowerCase();
