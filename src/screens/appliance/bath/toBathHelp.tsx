import { t } from '@/translations';

import { HeaterHelp } from '../heaterTexts';

/** The help about the bath, which the question mark in the header opens. */
export const toBathHelp = () => ({
  about: t('Target control', { target: 'Bath' }),
  render: () => (
    <HeaterHelp target="Bath" sections={[{ title: t('Precautions'), points: toPoints() }]} />
  ),
});

const toPoints = () => [
  t('Please turn on the power before use.'),
  t(
    'It is not a guarantee of reliable operation due to factors such as the communication environment.',
  ),
  t('The bath water amount and bath temperature cannot be changed from the Orvel app.'),
  t(
    'Please do not do this as resetting from the remote control unit will break the linking of the application.',
  ),
  t('By nature, it can take up to a minute for the remote control to actually work.'),
];
