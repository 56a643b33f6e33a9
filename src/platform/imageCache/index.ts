import { Directory, Paths } from 'expo-file-system';

import type { ImageCache } from './types';

/** The cache folders for pictures that were taken or chosen, resized, and shared on Android. */
const FOLDERS = ['ImagePicker', 'ImageManipulator', 'Download'];

export const imageCache = {
  clear: async () => {
    for (const name of FOLDERS) {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    }
    const { Image } = await import('expo-image');
    await Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()]);
  },
} satisfies ImageCache;
