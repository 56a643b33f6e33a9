/** Renders images on phones. Browsers have a simpler component. */
export { Image as Picture } from 'expo-image';
