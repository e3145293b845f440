/*
 * Pins the table of initials, the order in which combinations come out, and the grouping of lists,
 * which rests on the first combination alone.
 */
import { SortUtils } from './sort-utils';

describe('SortUtils', () => {
  const utils = new SortUtils();

  it('knows an initial for every character and the readings that the lists rely on', () => {
    // 16 letters and 20886 more make 20902, one for each code from U+4E00 to U+9FA5; a lost letter
    // would shift the initials of all characters after it.
    expect(utils.strChineseFirstPY).toMatch(/^YDYQSXMWZSSXJBYM[A-Z]{20886}$/);
    expect([...'中丁万乐乘单呃啊重长行'].map((character) => utils.checkCh(character))).toEqual([
      'Z',
      'DZ',
      'WM',
      'YL',
      'SC',
      'SDC',
      'E',
      'A',
      'ZC',
      'ZC',
      'XH',
    ]);
    const surnames = '王李张陈曾解仇查区沈任覃翟';
    expect([...surnames].map((surname) => utils.makePy(surname)[0]).join('')).toBe('WLZCZXQZOSRQZ');
  });

  it('gives every string of initials, the likeliest first', () => {
    // 乐 gives YL and 乘 gives SC; the later character varies slowest, so both readings of 乐 come
    // with S before C is tried.
    expect(utils.makePy('乐乘')).toEqual(['YS', 'LS', 'YC', 'LC']);
    expect(utils.makePy('b超2次')).toEqual(['bC2C']);
    expect(utils.makePy('')).toEqual(['']);
    expect(() => utils.makePy(7 as never)).toThrow('函数makePy需要字符串类型参数!');
  });

  it('sorts a list in place and groups it by initial, "#" last', () => {
    const people = ['1床', '乐天', 'bob', '', '万芳', '毕红', '🙂'].map((patientName) => ({ patientName }));
    const groups = utils.pinyin<{ patientName?: string }>([...people, {}], 'patientName');
    // An empty or missing name has the initial '', which sorts before "1"; the emoji's first half
    // sorts after "Z". Both ends of the list meet in "#".
    expect(groups.map(({ code, list }) => [code, ...list.map((person) => person.patientName)])).toEqual([
      ['B', 'bob', '毕红'],
      ['W', '万芳'],
      ['Y', '乐天'],
      ['#', '', undefined, '1床', '🙂'],
    ]);

    const names = ['乐', '万', '1', 'a'];
    expect(utils.pinyin(names).map(({ code }) => code)).toEqual(['A', 'W', 'Y', '#']);
    // The list itself keeps "1" in front; only the groups move it to the end.
    expect(names).toEqual(['1', 'a', '万', '乐']);
    expect(utils.pinyin([])).toEqual([]);
  });
});
