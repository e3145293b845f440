import { Injectable } from '@angular/core';
import { firstInitials, severalInitials } from './pinyin-initials';

/** Items whose names begin with the same pinyin initial. */
export interface PinyinGroup<T> {
  /** "A" to "Z", or "#" for names that begin with neither a Chinese character nor a Latin letter. */
  code: string;
  list: T[];
}

const firstCode = 0x4e00;

/** Pinyin initials of Chinese text, and lists of people grouped by them. Brings a table of 23 kB along. */
@Injectable({ providedIn: 'root' })
export class SortUtils {
  /** The initial of every character from U+4E00 to U+9FA5, in order. */
  readonly strChineseFirstPY = firstInitials;

  /** Initials, in order of preference, of the characters that have several readings, by character code. */
  readonly oMultiDiff: Readonly<Record<number, string>> = Object.fromEntries(
    severalInitials.split(' ').map((entry) => [entry.charCodeAt(0), entry.slice(1)]),
  );

  /** Every string of initials that a text can have, the likeliest first: 单 gives S, D and C. */
  makePy(text: string): string[] {
    if (typeof text !== 'string') throw new Error('函数makePy需要字符串类型参数!');
    return this.mkRslt(text.split('').map((character) => this.checkCh(character)));
  }

  /** The candidate initials of one character; whatever is not Chinese stands for itself. */
  checkCh(character: string): string {
    const code = character.charCodeAt(0);
    return this.oMultiDiff[code] ?? this.strChineseFirstPY[code - firstCode] ?? character;
  }

  /** All combinations of the candidates of each character. */
  mkRslt(candidates: string[]): string[] {
    return candidates.reduce(
      (strings, initials) => initials.split('').flatMap((initial) => strings.map((string) => string + initial)),
      [''],
    );
  }

  /**
   * Groups a list by the initial of each item's name (the item itself, or its field `key`), "#" last.
   * Sorts the list itself: pass a copy of one that others show.
   */
  pinyin<T>(list: T[], key?: keyof T): PinyinGroup<T>[] {
    const letters = new Map(list.map((item) => [item, this.initialOf(key === undefined ? item : item[key])]));
    const letterOf = (item: T) => letters.get(item)!;
    list.sort((one, other) => (letterOf(one) < letterOf(other) ? -1 : letterOf(one) > letterOf(other) ? 1 : 0));

    const groups: PinyinGroup<T>[] = [];
    const remainder: T[] = [];
    for (const item of list) {
      const code = letterOf(item);
      if (!/^[A-Z]$/.test(code)) remainder.push(item);
      else if (groups.at(-1)?.code === code) groups.at(-1)!.list.push(item);
      else groups.push({ code, list: [item] });
    }
    if (remainder.length) groups.push({ code: '#', list: remainder });
    return groups;
  }

  private initialOf(name: unknown): string {
    const text = (name ?? '') as string;
    return this.makePy(typeof text === 'string' ? text.slice(0, 1) : text)[0]!.toUpperCase();
  }
}
