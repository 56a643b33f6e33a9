import { dateTime } from '@/translations';

import type { Peripheral } from './types';

/** In dBm. At this signal strength or below, a device is too far away. */
const WEAKEST_RSSI = -80;

export const toBits = (number: number, width = 32): number[] =>
  Array.from({ length: width }, (_, index) => Math.floor(number / 2 ** (width - 1 - index)) & 1);

/** Reads a number that a device sends as digits of four bits, the highest first. */
export const convertUintArrToIntBy4bits = (
  digits: readonly number[],
  start: number,
  count: number,
) =>
  digits
    .slice(start, start + count)
    .reduce((number, digit, index) => number | (digit << (4 * (count - 1 - index))), 0);

export const convertUintArrToFloatBy4bits = (
  digits: readonly number[],
  start: number,
  count: number,
  decimals = 0,
) => convertUintArrToIntBy4bits(digits, start, count) / 10 ** decimals;

export const toBase64 = (bytes: readonly number[]) => btoa(String.fromCharCode(...bytes));

export const convertBase64ToUintArr = (text: string): number[] =>
  Array.from(atob(text), (character) => character.charCodeAt(0));

export const convertBase64ToStr = (
  text: string,
  encoding = 'utf-8',
  start?: number,
  end?: number,
): string =>
  new TextDecoder(encoding).decode(Uint8Array.from(convertBase64ToUintArr(text).slice(start, end)));

export const toUtf8Bytes = (text = ''): number[] => [...new TextEncoder().encode(text)];

export const isNotTargetRssi = ({ rssi }: Pick<Peripheral, 'rssi'>) =>
  rssi !== undefined && rssi <= WEAKEST_RSSI;

export const toLocalName = (peripheral?: Pick<Peripheral, 'localName'> | null) =>
  peripheral?.localName ?? '';

/** Returns a promise that resolves after the time, or never if it is cancelled. */
export const sleep = (milliseconds: number) => {
  let timer: ReturnType<typeof setTimeout>;
  const promise = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, milliseconds);
  });
  return { promise, cancel: () => clearTimeout(timer) };
};

export const now = () => dateTime().format('YYYY-MM-DD HH:mm:ss.SSS');

export const bleUtils = {
  toBits,
  convertUintArrToIntBy4bits,
  convertUintArrToFloatBy4bits,
  convertBase64ToUintArr,
  convertBase64ToStr,
  toBase64,
  toUtf8Bytes,
  isNotTargetRssi,
  toLocalName,
  sleep,
  now,
};
