import { getRouteName, open } from './app';
import { findFaults } from './faults';

/** Opens the screens one after the other, and returns their faults. */
export const tour = async (visits: [name: string, params?: object][]) => {
  const faults: string[] = [];
  for (const [name, params] of visits) {
    await open(name, params);
    if (getRouteName() !== name) faults.push(`${name} leads to ${getRouteName()}`);
    faults.push(...findFaults().map((fault) => `${name}: ${fault}`));
  }
  return faults;
};
