import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from './drawing';
import { labels } from './label';

const INK = '#24313A';
const PALE_YELLOW = '#FFF3B0';
const WHITE = '#FFFFFF';

const round = { strokeLinecap: 'round', strokeLinejoin: 'round', fill: 'none' } as const;

/** One coin of radius 29 around (0, 0): face, ring, thinner inner ring, yen sign. */
const Coin = ({ face, ink = INK }: { face: string; ink?: string }) => (
  <G>
    <Circle r={29} fill={face} stroke={ink} strokeWidth={3} />
    <Circle r={23} fill="none" stroke={ink} strokeWidth={1.5} />
    <Path
      d="M-9-13L0 0 9-13M0 0v14M-9 1.500H9M-9 7.500H9"
      stroke={ink}
      strokeWidth={4}
      {...round}
    />
  </G>
);

const coin = (size: number, face: string) =>
  drawing(size, size, () => (
    <G x={size / 2} y={size / 2}>
      <Coin face={face} />
    </G>
  ));

/** Eight coin edges, one on the other, and a coin that leans against them. */
const coins = (face: string, ink = INK) =>
  drawing(76, 69, () => (
    <G>
      {[0, 1, 2, 3, 4, 5, 6, 7].map((row) => (
        <Rect
          key={row}
          x={row % 2 ? 3 : 1.5}
          y={59.5 - row * 8}
          width={40}
          height={8}
          rx={4}
          fill={face}
          stroke={ink}
          strokeWidth={2}
        />
      ))}
      <G x={52} y={45} scale={0.74}>
        <Coin face={face} ink={ink} />
      </G>
    </G>
  ));

/** A bulb on a coin: electricity saved is points earned. */
const card = (face: string, ink: string) =>
  drawing(62, 62, () => (
    <G>
      <Circle cx={31} cy={31} r={29} fill={face} stroke={ink} strokeWidth={3} />
      <Path
        d="M25.5 41v-3.500c0-2-5.5-5-5.5-12a11 11 0 0 1 22 0c0 7-5.5 10-5.5 12V41z"
        fill={WHITE}
        stroke={ink}
        strokeWidth={3}
        strokeLinejoin="round"
      />
      <Path d="M26.5 46.500h9M28.5 51h5" stroke={ink} strokeWidth={3} {...round} />
      <Path d="M32.5 20l-4.5 7h6l-4.5 7" stroke={ink} strokeWidth={2.5} {...round} />
    </G>
  ));

/** The mark of shift challenges: a sun with a lightning bolt. */
const shiftMark = (color: string) =>
  drawing(83, 83, ({ fill = color }) => (
    <G>
      <Circle cx={41.5} cy={41.5} r={17} fill={fill} />
      <Path
        d="M41.5 8v8M41.5 67v8M8 41.500h8M67 41.500h8M17.8 17.800l5.7 5.700M59.5 59.500l5.7 5.700M17.8 65.200l5.7-5.700M59.5 23.500l5.7-5.7"
        stroke={fill}
        strokeWidth={6}
        {...round}
      />
      <Path d="M43.5 31l-8 12h12l-8 12" stroke={WHITE} strokeWidth={4.5} {...round} />
    </G>
  ));

/** A plug that moves to the right. */
const shiftElectricity = (color: string) =>
  drawing(48, 48, ({ fill = color }) => (
    <G>
      <Path d="M14 15h9a9 9 0 0 1 0 18h-9z" fill={fill} />
      <Path
        d="M8 20h6M8 28h6M32 24h10M37.5 18.500L43 24l-5.5 5.5"
        stroke={fill}
        strokeWidth={3.5}
        {...round}
      />
    </G>
  ));

export const dr = {
  coinWhite: coin(62, WHITE),
  coinYellow: coin(61, PALE_YELLOW),
  coinsWhite: coins(WHITE),
  coinsYellow: coins(PALE_YELLOW),
  cardIconYellow: card('#FFE37A', INK),
  cardIconWhite: card('#F3F7F9', '#66737A'),
  olvistra: shiftMark('#E07B1A'),
  olvistraGray: shiftMark('#93A0A7'),
  ...labels,
  circle: drawing(36, 36, ({ fill = '#0B769C' }) => <Circle cx={18} cy={18} r={18} fill={fill} />),
  shiftElec: shiftElectricity('#E07B1A'),
  shiftElecGray: shiftElectricity('#93A0A7'),
  nextGiftIcon: drawing(30, 30, () => (
    <G>
      <Circle cx={15} cy={15} r={14} fill={PALE_YELLOW} stroke={INK} strokeWidth={2} />
      <Path d="M7.5 14.500h15V21.500h-15zM6.5 11h17v3.500h-17z" fill="#E8503A" />
      <Path
        d="M15 11v10.500M15 11c-1.5-4-6-4-5.5-1.500C9.8 11 13 11 15 11c2 0 5.2 0 5.5-1.500C21 7 16.5 7 15 11z"
        stroke={INK}
        strokeWidth={1.5}
        {...round}
      />
    </G>
  )),
  bulbIcon: drawing(40, 40, () => (
    <G>
      <Circle cx={20} cy={20} r={20} fill="#F08A24" />
      <Path
        d="M16 27v-2.500c0-1.5-4-3.5-4-8.500a8 8 0 0 1 16 0c0 5-4 7-4 8.500V27zM16.5 29h7v1.500h-7zM18 32h4v1.500h-4z"
        fill={WHITE}
      />
    </G>
  )),
};
