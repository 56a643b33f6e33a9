import { shape, white } from './draw';

export const cryptoIcons = {
  bitcoin:
    '<svg xmlns="http://www.w3.org/2000/svg" width="2500" height="2500" viewBox="0.004 0 63.993 64">' +
    '<circle cx="32" cy="32" r="32" fill="#f7931a"/>' +
    shape(
      white,
      'M20 16h5v-5h4v5h3v-5h4v5.3c5 .7 8 3.7 8 7.7 0 3-1.5 5.5-4 6.7 3.5 1 5.5 4 5.5 7.3 0 5-3.5 8.5-9.5 9v5h-4v-5h-3v5h-4v-5h-5zm6 5v8h7a4 4 0 0 0 0-8zm0 13v8h8a4 4 0 0 0 0-8z',
    ) +
    '</svg>',
  ethereum:
    '<svg xmlns="http://www.w3.org/2000/svg" width="1535" height="2500" viewBox="0 0 256 417">' +
    shape('#343434', 'M128 0v284l128-75z') +
    shape('#8C8C8C', 'M128 0L0 209l128 75z') +
    shape('#3C3C3B', 'M128 309v108l128-181z') +
    shape('#8C8C8C', 'M128 417V309L0 236z') +
    shape('#141414', 'M128 284l128-75-128-58z') +
    shape('#393939', 'M0 209l128 75V151z') +
    '</svg>',
} as const;
