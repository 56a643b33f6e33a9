/** What a picture is drawn with. Browsers need less. */
export { Image as Picture } from 'expo-image';
