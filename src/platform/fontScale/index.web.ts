import { levers } from '../levers.web';
import type { UseSystemFontScale } from './types';

const print = (levers.print ??= 1);

// Enlarges the page's texts. Only browsers that emulate a phone apply this property.
if (print !== 1) document.documentElement.style.setProperty('text-size-adjust', `${100 * print}%`);

export const useSystemFontScale = (() => print) satisfies UseSystemFontScale;
