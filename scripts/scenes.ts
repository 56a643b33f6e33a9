import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import { codePictures } from './scenes/codes';
import {
  appServicePictures,
  energyservicePictures,
  otherPictures,
  pointPictures,
} from './scenes/energy';
import { installationScenes } from './scenes/installation';
import { measuringScenes } from './scenes/measuring';
import { externalPictures, productPictures } from './scenes/products';
import { serviceScenes } from './scenes/services';

/** Writes the pictures that are composed of parts: `npx tsx scripts/scenes.ts`. */
const { family, ...measuring } = measuringScenes;
const { mfl_light, ...others } = otherPictures;

const folders: Record<string, Record<string, string>> = {
  'images/service/iot': { ...serviceScenes, ...installationScenes, ...measuring },
  'images/service/mock': { family },
  'images/service/point': pointPictures,
  'images/device': productPictures,
  'images/externalService': { ...externalPictures, 'mfl/externalService_mfl_light': mfl_light },
  'images/appService': appServicePictures,
  'images/common': { ...others, ...codePictures },
  'energyservice/images': energyservicePictures,
};

for (const [folder, pictures] of Object.entries(folders)) {
  for (const [name, markup] of Object.entries(pictures)) {
    const path = `src/assets/${folder}/${name}.svg`;
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, markup);
  }
}
