import { settings } from '../environment/settings';

/**
 * The platform's block cipher: signs every request and covers what passes between the app and the hospital gateway.
 *
 * The rounds are those of FIPS 46. The second half of the key schedule takes its bits in an order of its own
 * (`signatureKeyTable`), and text and keys are cut into blocks of four 16-bit characters, so a stock DES routine gives
 * other digits. It hides nothing from a determined reader; it is what the servers expect.
 *
 * Free of Angular, since the local platform checks signatures with it.
 */

/** 64 bits, or a part of them, each 0 or 1; the first is the highest. */
type Bits = number[];

/** The 16 round keys of one key piece, each as eight numbers of six bits. */
type RoundKeys = number[][];

/** Positions, from 1, of the bits that a step takes. */
type Table = readonly number[];

// prettier-ignore
const initialPermutation: Table = [
  58, 50, 42, 34, 26, 18, 10, 2, 60, 52, 44, 36, 28, 20, 12, 4, 62, 54, 46, 38, 30, 22, 14, 6, 64, 56, 48, 40, 32, 24, 16, 8,
  57, 49, 41, 33, 25, 17, 9, 1, 59, 51, 43, 35, 27, 19, 11, 3, 61, 53, 45, 37, 29, 21, 13, 5, 63, 55, 47, 39, 31, 23, 15, 7,
];

/** Undoes the initial permutation. */
const finalPermutation: Table = initialPermutation.map((_, index) => initialPermutation.indexOf(index + 1) + 1);

// prettier-ignore
const roundPermutation: Table = [
  16, 7, 20, 21, 29, 12, 28, 17, 1, 15, 23, 26, 5, 18, 31, 10,
  2, 8, 24, 14, 32, 27, 3, 9, 19, 13, 30, 6, 22, 11, 4, 25,
];

/** Four rows of sixteen entries each. */
// prettier-ignore
const sBoxes: readonly Table[] = [
  [
    14, 4, 13, 1, 2, 15, 11, 8, 3, 10, 6, 12, 5, 9, 0, 7, 0, 15, 7, 4, 14, 2, 13, 1, 10, 6, 12, 11, 9, 5, 3, 8,
    4, 1, 14, 8, 13, 6, 2, 11, 15, 12, 9, 7, 3, 10, 5, 0, 15, 12, 8, 2, 4, 9, 1, 7, 5, 11, 3, 14, 10, 0, 6, 13,
  ],
  [
    15, 1, 8, 14, 6, 11, 3, 4, 9, 7, 2, 13, 12, 0, 5, 10, 3, 13, 4, 7, 15, 2, 8, 14, 12, 0, 1, 10, 6, 9, 11, 5,
    0, 14, 7, 11, 10, 4, 13, 1, 5, 8, 12, 6, 9, 3, 2, 15, 13, 8, 10, 1, 3, 15, 4, 2, 11, 6, 7, 12, 0, 5, 14, 9,
  ],
  [
    10, 0, 9, 14, 6, 3, 15, 5, 1, 13, 12, 7, 11, 4, 2, 8, 13, 7, 0, 9, 3, 4, 6, 10, 2, 8, 5, 14, 12, 11, 15, 1,
    13, 6, 4, 9, 8, 15, 3, 0, 11, 1, 2, 12, 5, 10, 14, 7, 1, 10, 13, 0, 6, 9, 8, 7, 4, 15, 14, 3, 11, 5, 2, 12,
  ],
  [
    7, 13, 14, 3, 0, 6, 9, 10, 1, 2, 8, 5, 11, 12, 4, 15, 13, 8, 11, 5, 6, 15, 0, 3, 4, 7, 2, 12, 1, 10, 14, 9,
    10, 6, 9, 0, 12, 11, 7, 13, 15, 1, 3, 14, 5, 2, 8, 4, 3, 15, 0, 6, 10, 1, 13, 8, 9, 4, 5, 11, 12, 7, 2, 14,
  ],
  [
    2, 12, 4, 1, 7, 10, 11, 6, 8, 5, 3, 15, 13, 0, 14, 9, 14, 11, 2, 12, 4, 7, 13, 1, 5, 0, 15, 10, 3, 9, 8, 6,
    4, 2, 1, 11, 10, 13, 7, 8, 15, 9, 12, 5, 6, 3, 0, 14, 11, 8, 12, 7, 1, 14, 2, 13, 6, 15, 0, 9, 10, 4, 5, 3,
  ],
  [
    12, 1, 10, 15, 9, 2, 6, 8, 0, 13, 3, 4, 14, 7, 5, 11, 10, 15, 4, 2, 7, 12, 9, 5, 6, 1, 13, 14, 0, 11, 3, 8,
    9, 14, 15, 5, 2, 8, 12, 3, 7, 0, 4, 10, 1, 13, 11, 6, 4, 3, 2, 12, 9, 5, 15, 10, 11, 14, 1, 7, 6, 0, 8, 13,
  ],
  [
    4, 11, 2, 14, 15, 0, 8, 13, 3, 12, 9, 7, 5, 10, 6, 1, 13, 0, 11, 7, 4, 9, 1, 10, 14, 3, 5, 12, 2, 15, 8, 6,
    1, 4, 11, 13, 12, 3, 7, 14, 10, 15, 6, 8, 0, 5, 9, 2, 6, 11, 13, 8, 1, 4, 10, 7, 9, 5, 0, 15, 14, 2, 3, 12,
  ],
  [
    13, 2, 8, 4, 6, 15, 11, 1, 10, 9, 3, 14, 5, 0, 12, 7, 1, 15, 13, 8, 10, 3, 7, 4, 12, 5, 6, 11, 0, 14, 9, 2,
    7, 11, 4, 1, 9, 12, 14, 2, 0, 6, 10, 13, 15, 3, 5, 8, 2, 1, 14, 7, 4, 10, 8, 13, 15, 12, 9, 0, 3, 5, 6, 11,
  ],
];

// prettier-ignore
const keyHalfC: Table = [
  57, 49, 41, 33, 25, 17, 9, 1, 58, 50, 42, 34, 26, 18, 10, 2, 59, 51, 43, 35, 27, 19, 11, 3, 60, 52, 44, 36,
];

// prettier-ignore
const roundKeyChoice: Table = [
  14, 17, 11, 24, 1, 5, 3, 28, 15, 6, 21, 10, 23, 19, 12, 4, 26, 8, 16, 7, 27, 20, 13, 2,
  41, 52, 31, 37, 47, 55, 30, 40, 51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32,
];

const keyRotations = [1, 1, 2, 2, 2, 2, 2, 2, 1, 2, 2, 2, 2, 2, 2, 1];

/**
 * Upper-case hexadecimal digits, 16 for every four characters of the text.
 * An empty key ends the row of keys: what stands behind it is not used.
 */
export function strEncode(text: string, firstKey: string, secondKey?: string, thirdKey?: string): string {
  const keys = roundKeysInOrder(firstKey, secondKey, thirdKey);
  let digits = '';
  for (let start = 0; start < text.length; start += 4) {
    digits += bt64ToHex(keys.reduce(enc, strToBt(text.slice(start, start + 4))));
  }
  return digits;
}

/** The text of such digits. Zero characters are lost, and digits behind the last whole block are not read. */
export function strDecode(digits: string, firstKey: string, secondKey?: string, thirdKey?: string): string {
  const keys = roundKeysInOrder(firstKey, secondKey, thirdKey).reverse();
  let text = '';
  for (let end = 16; end <= digits.length; end += 16) {
    text += byteToString(keys.reduce(dec, hexToBt64(digits.slice(end - 16, end))));
  }
  return text;
}

const preparedKeys = new Map<string, RoundKeys[]>();

/** Every request is signed with the same few keys, so their round keys are made once. */
function roundKeysInOrder(firstKey: string, secondKey?: string, thirdKey?: string): RoundKeys[] {
  const used = !secondKey ? [firstKey] : !thirdKey ? [firstKey, secondKey] : [firstKey, secondKey, thirdKey];
  return used.flatMap((key) => {
    let roundKeys = preparedKeys.get(key);
    if (!roundKeys) {
      roundKeys = getKeyBytes(key).map((piece) => generateKeys(piece));
      preparedKeys.set(key, roundKeys);
    }
    return roundKeys;
  });
}

/** Cuts a key into blocks of four characters. */
export function getKeyBytes(key: string): Bits[] {
  const pieces: Bits[] = [];
  for (let start = 0; start < key.length; start += 4) pieces.push(strToBt(key.slice(start, start + 4)));
  return pieces;
}

/** Up to four characters as a block, zero characters behind them. */
export function strToBt(characters: string): Bits {
  const block: Bits = [];
  for (let index = 0; index < 4; index++) {
    const code = index < characters.length ? characters.charCodeAt(index) : 0;
    for (let bit = 15; bit >= 0; bit--) block.push((code >> bit) & 1);
  }
  return block;
}

/** The characters of a block, zero characters dropped wherever they stand. */
export function byteToString(block: Bits): string {
  let text = '';
  for (let start = 0; start < 64; start += 16) {
    const code = numberOf(block, start, 16);
    if (code) text += String.fromCharCode(code);
  }
  return text;
}

export function bt64ToHex(block: Bits): string {
  let digits = '';
  for (let start = 0; start < 64; start += 4) digits += bt4ToHex(block.slice(start, start + 4));
  return digits;
}

export function bt4ToHex(bits: Bits): string {
  return numberOf(bits, 0, 4).toString(16).toUpperCase();
}

export function hexToBt64(digits: string): Bits {
  return [...digits].flatMap(hexToBt4);
}

export function hexToBt4(digit: string): Bits {
  const value = '0123456789ABCDEF'.indexOf(digit);
  return [(value >> 3) & 1, (value >> 2) & 1, (value >> 1) & 1, value & 1];
}

/** Enciphers a block under one key piece, given as its round keys. */
export function enc(block: Bits, roundKeys: RoundKeys): Bits {
  const permuted = initPermute(block);
  let left = numberOf(permuted, 0, 32);
  let right = numberOf(permuted, 32, 32);
  for (const roundKey of roundKeys) {
    const changed = left ^ mix(right, roundKey);
    left = right;
    right = changed;
  }
  return finallyPermute([...bitsOf(right), ...bitsOf(left)]);
}

/** The same rounds from the last key to the first. */
export function dec(block: Bits, roundKeys: RoundKeys): Bits {
  return enc(block, [...roundKeys].reverse());
}

/** The 16 round keys of a key piece. */
export function generateKeys(piece: Bits, keyHalfD: Table = settings.signatureKeyTable): RoundKeys {
  let c = permute(piece, keyHalfC);
  let d = permute(piece, keyHalfD);
  return keyRotations.map((places) => {
    c = [...c.slice(places), ...c.slice(0, places)];
    d = [...d.slice(places), ...d.slice(0, places)];
    const roundKey = permute([...c, ...d], roundKeyChoice);
    return sBoxes.map((_, index) => numberOf(roundKey, index * 6, 6));
  });
}

/**
 * One round on half a block: the bits spread into eight overlapping groups of six, each goes with its part of the round
 * key through its S-box, and what comes out is permuted. A dozen signatures stand between the start of the app and its
 * first screen, so halves are numbers here, and the last two steps are looked up.
 */
function mix(half: number, roundKey: number[]): number {
  let mixed = 0;
  for (let index = 0; index < 8; index++) {
    const places = (27 - index * 4) & 31;
    const group = ((half >>> places) | (half << (32 - places))) & 63;
    mixed |= mixedGroups[index]![group ^ roundKey[index]!]!;
  }
  return mixed;
}

/** What each S-box makes of each group of six bits, and where the round permutation puts it. */
const mixedGroups = sBoxes.map((box, index) => {
  const places = [0, 1, 2, 3].map((bit) => 31 - roundPermutation.indexOf(index * 4 + bit + 1));
  return Int32Array.from({ length: 64 }, (_, group) => {
    const value = sBoxPermute(box, group);
    return places.reduce((mixed, place, bit) => mixed | (((value >> (3 - bit)) & 1) << place), 0);
  });
});

/** Six bits to four: the outer two name a row, the inner four a column. */
function sBoxPermute(box: Table, group: number): number {
  const row = ((group >> 4) & 2) | (group & 1);
  return box[row * 16 + ((group >> 1) & 15)]!;
}

function initPermute(block: Bits): Bits {
  return permute(block, initialPermutation);
}

function finallyPermute(block: Bits): Bits {
  return permute(block, finalPermutation);
}

function permute(bits: Bits, table: Table): Bits {
  return table.map((position) => bits[position - 1]!);
}

/** Half a block, from its number. */
function bitsOf(half: number): Bits {
  return Array.from({ length: 32 }, (_, index) => (half >>> (31 - index)) & 1);
}

function numberOf(bits: Bits, start: number, length: number): number {
  let value = 0;
  for (let index = start; index < start + length; index++) value = (value << 1) | bits[index]!;
  return value;
}
