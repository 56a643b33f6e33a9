/** A picture that the member took or chose. */
export interface PickedImage {
  uri: string;
  width: number;
  height: number;
  mime?: string;
}

export interface ImagePicker {
  /** Returns null if the member cancels. */
  pickSingleWithCamera: () => Promise<PickedImage | null>;
  pickSingle: () => Promise<PickedImage | null>;
  /** The picture's bytes in another size, as a JPEG. */
  resize: (image: PickedImage, width: number, height: number) => Promise<Uint8Array<ArrayBuffer>>;
}
