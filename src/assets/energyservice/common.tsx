import type { ColorValue } from 'react-native';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from './drawing';

const BRAND = '#0B769C';
const DARK = '#24313A';
const ALARM = '#B0103A';
const COMFORT = '#1E7F56';

/** The stroke that these pictures share: round ends, no fill. */
const line = (stroke: ColorValue, strokeWidth = 2.5) => ({
  stroke,
  strokeWidth,
  strokeLinecap: 'round' as const,
  strokeLinejoin: 'round' as const,
  fill: 'none',
});

const CHEVRON = 'M9 5l7 7-7 7';
const ARROW = 'M4 12h15M13 6l6 6-6 6';

/** Creates a picture for dialogs: a bold sign on a pale disc. */
const sign = (color: string, ground: string, path: string, dot?: number) =>
  drawing(48, 48, ({ fill = color }) => (
    <G>
      <Circle cx={24} cy={24} r={23} fill={ground} />
      <Path d={path} {...line(fill, 4.5)} />
      {dot !== undefined && <Circle cx={24} cy={dot} r={3} fill={fill} />}
    </G>
  ));

const Ok = sign(COMFORT, '#E4F2EB', 'M14.5 24.5l7 7 12.5-14');
const Error = sign(ALARM, '#FBE9EE', 'M16.5 16.5l15 15M31.5 16.5l-15 15');
const Info = sign(BRAND, '#E3F2F8', 'M24 22.5v11', 14.5);
const Alert = sign(ALARM, '#FBE9EE', 'M24 13.5v12', 34);

export const common = {
  dialog: { Ok, Error, Info, Alert },
  Arrow: drawing(24, 24, ({ stroke = DARK }) => <Path d={CHEVRON} {...line(stroke)} />),
  DarkArrow: drawing(24, 24, ({ fill = DARK }) => (
    <Path
      d="M8.2 3.8a1.6 1.6 0 0 1 2.3 0l7 7a1.7 1.7 0 0 1 0 2.4l-7 7a1.6 1.6 0 0 1-2.3-2.3L14.1 12 8.2 6.1a1.6 1.6 0 0 1 0-2.3z"
      fill={fill}
    />
  )),
  RightArrow: drawing(24, 24, ({ stroke = '#FFFFFF' }) => <Path d={ARROW} {...line(stroke)} />),
  LightArrow: drawing(24, 24, ({ stroke = '#FFFFFF' }) => (
    <Path d={CHEVRON} {...line(stroke, 3)} />
  )),
  Check: drawing(24, 24, ({ fill = BRAND }) => (
    <Path
      d="M19.9 5.4a1.7 1.7 0 0 1 .2 2.4l-9 10.6a1.7 1.7 0 0 1-2.5.1l-4.7-4.7a1.7 1.7 0 0 1 2.4-2.4l3.4 3.4 7.8-9.2a1.7 1.7 0 0 1 2.4-.2z"
      fill={fill}
    />
  )),
  Ok,
  Alert,
  Info,
  Error,
  Question: drawing(24, 24, ({ stroke = BRAND }) => (
    <G>
      <Circle cx={12} cy={12} r={9.5} {...line(stroke, 2)} />
      <Path d="M9.3 9.6a2.8 2.8 0 1 1 4.2 2.5c-1 .6-1.5 1.1-1.5 2.1" {...line(stroke, 2)} />
      <Circle cx={12} cy={17} r={1.3} fill={stroke} />
    </G>
  )),
  Tilde: drawing(24, 24, ({ stroke = DARK }) => (
    <Path d="M4 13.5c2-4 5-4 8-1.5s6 2.5 8-1.5" {...line(stroke)} />
  )),
  Menu: drawing(24, 24, ({ stroke = BRAND }) => (
    <Path d="M4 6.500h16M4 12h16M4 17.500h16" {...line(stroke)} />
  )),
  LeftArrow: drawing(24, 24, ({ stroke = BRAND }) => (
    <Path d="M20 12H5M11 6l-6 6 6 6" {...line(stroke)} />
  )),
  Paypay: drawing(24, 24, () => (
    <G>
      <Rect width={24} height={24} rx={5} fill="#E8112D" />
      <Path d="M7.5 18.500L10.5 5.500h4.500a3.7 3.7 0 0 1 0 7.500H9" {...line('#FFFFFF', 3)} />
    </G>
  )),
  Reload: drawing(24, 24, ({ stroke = BRAND }) => (
    <Path d="M19.5 12a7.5 7.5 0 1 1-2.3-5.400L19.5 9M19.5 4v5h-5" {...line(stroke)} />
  )),
  PulldownChevron: drawing(24, 24, ({ stroke = BRAND }) => (
    <Path d="M5 9l7 7 7-7" {...line(stroke)} />
  )),
};
