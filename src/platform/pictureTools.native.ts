import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import type { PictureTools } from './pictureTools.types';

export const pictureTools: PictureTools = {
  async resize(uri, size) {
    const picture = await ImageManipulator.manipulate(uri).resize(size).renderAsync();
    const { uri: saved, width, height } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 1 });
    return { uri: saved, width, height };
  },
  async toJpeg(uri, quality) {
    const picture = await ImageManipulator.manipulate(uri).renderAsync();
    return (await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality })).uri;
  },
};
