import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';

import type { ImagePicker, PickedImage } from './types';

/** Members choose the part of the picture that is shown in a circle. */
const options: ImagePickerOptions = {
  mediaTypes: 'images',
  allowsEditing: true,
  aspect: [1, 1],
  shape: 'oval',
};
const QUALITY = 0.8;

const toPicked = ({ canceled, assets }: ImagePickerResult): PickedImage | null => {
  const [asset] = assets ?? [];
  if (canceled || !asset) return null;
  const { uri, width, height, mimeType } = asset;
  return { uri, width, height, mime: mimeType };
};

export const imagePicker = {
  pickSingleWithCamera: async () => toPicked(await launchCameraAsync(options)),
  pickSingle: async () => toPicked(await launchImageLibraryAsync(options)),
  resize: async ({ uri }, width, height) => {
    const picture = await ImageManipulator.manipulate(uri).resize({ width, height }).renderAsync();
    const saved = await picture.saveAsync({ compress: QUALITY, format: SaveFormat.JPEG });
    return new File(saved.uri).bytes();
  },
} satisfies ImagePicker;
