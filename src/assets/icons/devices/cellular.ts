import { picture } from './markup';

/** The colours of the front, as CSS classes with a prefix for each picture. */
const styles = (name: string) =>
  `<style>.${name}-case{fill:#fff;stroke:#6d6e6e;stroke-width:1.2}.${name}-fine{fill:none;stroke:#959595;stroke-width:.1}.${name}-line{fill:none;stroke:#565757;stroke-width:.7;stroke-linecap:round}.${name}-word{fill:#353535}.${name}-mark{fill:#5a5e5f}.${name}-sign{fill:none;stroke:#5a5e5f;stroke-width:1.1;stroke-linecap:round;stroke-linejoin:round}</style>`;

const WORD =
  'M5 0a5 5 0 0 1 0 10A5 5 0 0 1 5 0zm0 2a3 3 0 0 0 0 6 3 3 0 0 0 0-6zM12 10V0h4.600a3.2 3.2 0 0 1 1.4 6.100L20.4 10H18l-2-3.600h-2V10zm2-8v2.600h2.400a1.3 1.3 0 0 0 0-2.600zM20.9 0h2.200l2.6 7 2.6-7h2.200l-3.8 10h-2zM32.5 0h6.600v1.900h-4.600V4h4.100v1.900h-4.100v2.200h4.700V10h-6.700zM41.5 0h2v8.100h4.400V10h-6.400z';

/** The front: brand name, round button, and three lamps with their symbols. */
const front = (name: string) => `
<path class="${name}-case" d="M79.2 61h.600a.7.7 0 0 1 .7.700v12a.7.7 0 0 1-.7.700h-.600z"/>
<rect class="${name}-case" x=".6" y=".6" width="78.68" height="140.36" rx="13.33"/>
<rect class="${name}-fine" x="4.6" y="4.6" width="70.68" height="132.36" rx="9.8"/>
<path class="${name}-word" fill-rule="evenodd" transform="translate(21.7 19) scale(.76)" d="${WORD}"/>
<circle class="${name}-line" cx="39.94" cy="88" r="13"/>
<circle class="${name}-line" cx="39.94" cy="88" r="10.5"/>
<circle class="${name}-mark" cx="29.13" cy="119.9" r="2.06"/>
<circle class="${name}-mark" cx="39.94" cy="119.9" r="2.06"/>
<circle class="${name}-mark" cx="50.75" cy="119.9" r="2.06"/>
<path class="${name}-sign" d="M29.13 125.500v3M27.3 126.800a2.7 2.7 0 1 0 3.7 0M37.4 131v-1.500M39.94 131v-3.300M42.5 131v-5.200M48.6 127a3.2 3.2 0 0 1 4.3 0M49.7 129a1.5 1.5 0 0 1 2.1 0M50.75 131v0"/>`;

export const cellularPlain = picture(
  80.88,
  141.56,
  styles('cellular-plain') + front('cellular-plain'),
  false,
);

export const cellularConsent = picture(
  67.24,
  125.71,
  `${styles('cellular-consent')}
<rect x="4.5" y=".5" width="58.7" height="97" rx="4" fill="#fff" stroke="#666" stroke-width=".8"/>
<rect x="20.5" y="5.5" width="26.7" height="16" rx="3" fill="#fff" stroke="#231f20" stroke-width=".7"/>
<path d="M29.3 10v7.500M38.4 10.800v5.9" fill="none" stroke="#231f20" stroke-width="1.6" stroke-linecap="round"/>
<rect x="9.7" y="28.5" width="53.5" height="95.5" rx="9" fill="#a6a8ab"/>
<g transform="translate(6.69 25.17) scale(.68)">${front('cellular-consent')}</g>`,
  false,
);

export const cellularIcon = picture(
  19,
  30,
  '<path fill="#444444" d="M16 0H9.500a3 3 0 0 0-3 3v15.500h-5a1.5 1.5 0 0 0 0 3h5V27a3 3 0 0 0 3 3H16a3 3 0 0 0 3-3V3a3 3 0 0 0-3-3z"/><path fill="none" stroke="#525151" d="M15 5v20"/>',
);
