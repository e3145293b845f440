/**
 * Writes the table of pinyin initials that the app sorts names by.
 *
 *   npx tsx tools/make-pinyin-initials.ts
 *
 * Run it again after a change of the readings below or of `pinyin-pro`; the app itself carries only the letters.
 */
import { writeFileSync } from 'node:fs';
import { pinyin } from 'pinyin-pro';

const first = 0x4e00;
const last = 0x9fa5;

/** Initials that the servers' lists are known to use; they hold over the dictionary. */
const settledInitials = 'YDYQSXMWZSSXJBYM';
const settledReadings: Record<string, string> = {
  丁: 'DZ',
  万: 'WM',
  乐: 'YL',
  乘: 'SC',
  单: 'SDC',
  呃: 'E',
  啊: 'A',
  重: 'ZC',
  长: 'ZC',
  行: 'XH',
};

/** Distinct initials of a character, the reading as a surname first, since the lists sorted by them hold people. */
function readings(character: string): string {
  const syllables = pinyin(character, { toneType: 'none', type: 'array', multiple: true, mode: 'surname' });
  const initials = syllables.map((syllable) => syllable.normalize('NFD')[0].toUpperCase());
  return [...new Set(initials)].filter((initial) => /[A-Z]/.test(initial)).join('');
}

/** The first character of every initial in the runtime's pinyin order, for characters that the dictionary lacks. */
const starts = Object.entries({
  ...{ A: '阿', B: '八', C: '嚓', D: '咑', E: '妸', F: '发', G: '旮', H: '哈', J: '丌', K: '咔', L: '垃', M: '妈' },
  ...{ N: '拏', O: '噢', P: '妑', Q: '七', R: '呥', S: '仨', T: '他', W: '屲', X: '夕', Y: '丫', Z: '帀' },
});
const collator = new Intl.Collator('zh-Hans-u-co-pinyin');
const initialByOrder = (character: string) =>
  starts.filter(([, start]) => collator.compare(character, start) >= 0).at(-1)![0];

/** Characters of everyday writing: the first level of GB 2312. Rare readings of rare characters help nobody. */
const everyday = new Set<string>();
const decoder = new TextDecoder('gbk');
for (let row = 0xb0; row <= 0xd7; row++) {
  for (let cell = 0xa1; cell <= 0xfe; cell++) everyday.add(decoder.decode(new Uint8Array([row, cell])));
}

let initials = '';
const several: string[] = [];
for (let code = first; code <= last; code++) {
  const character = String.fromCharCode(code);
  const candidates = settledReadings[character] ?? readings(character);
  initials += settledInitials[code - first] ?? candidates[0] ?? initialByOrder(character);
  if (character in settledReadings || (candidates.length > 1 && everyday.has(character))) {
    several.push(character + candidates);
  }
}

writeFileSync(
  'src/core/person/pinyin-initials.ts',
  `// Written by tools/make-pinyin-initials.ts; change it there.

/** The pinyin initial of every character from U+4E00 to U+9FA5, in order. */
export const firstInitials =
  '${initials}';

/** Everyday characters with several readings, each followed by its initials in order of preference. */
export const severalInitials =
  '${several.join(' ')}';
`,
);
