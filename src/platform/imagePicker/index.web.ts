import type { ImagePicker, PickedImage } from './types';

const QUALITY = 0.8;

const load = (uri: string) =>
  new Promise<HTMLImageElement>((resolve, reject) => {
    const picture = new window.Image();
    picture.onload = () => resolve(picture);
    picture.onerror = () => reject(new Error('The file is not a picture'));
    picture.src = uri;
  });

/** Asks for a picture file, in place of both the camera and the library. */
const chooseFile = () =>
  new Promise<PickedImage | null>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.addEventListener('cancel', () => resolve(null));
    input.addEventListener('change', () => {
      const file = input.files?.[0];
      if (!file) return resolve(null);
      const uri = URL.createObjectURL(file);
      load(uri).then(
        ({ naturalWidth: width, naturalHeight: height }) =>
          resolve({ uri, width, height, mime: file.type }),
        () => resolve(null),
      );
    });
    input.click();
  });

export const imagePicker = {
  pickSingleWithCamera: chooseFile,
  pickSingle: chooseFile,
  resize: async ({ uri }, width, height) => {
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width, height });
    canvas.getContext('2d')?.drawImage(await load(uri), 0, 0, width, height);
    const blob = await new Promise<Blob | null>((resolve) =>
      canvas.toBlob(resolve, 'image/jpeg', QUALITY),
    );
    if (!blob) throw new Error('The picture could not be made smaller');
    return new Uint8Array(await blob.arrayBuffer());
  },
} satisfies ImagePicker;
