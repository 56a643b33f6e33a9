import { pointIcons } from './pointIcons';
import { remoconIcons } from './remoconIcons';
import { peopleIcons, ruleIcons } from './ruleIcons';

export const serviceIcons = {
  ...ruleIcons,
  ...peopleIcons,
  ...remoconIcons,
  ...pointIcons,
} as const;
