/*
 * Holds the block cipher to known digits in both directions, first one block at a time with the
 * standard key order, then through the text functions with the order from the settings. A changed
 * `signatureKeyTable` therefore fails only the fixed digits of the text cases.
 */
import { bt64ToHex, dec, enc, generateKeys, hexToBt64, strDecode, strEncode } from './block-cipher';

describe('block cipher', () => {
  // prettier-ignore
  const standardHalf = [63, 55, 47, 39, 31, 23, 15, 7, 62, 54, 46, 38, 30, 22, 14, 6, 61, 53, 45, 37, 29, 21, 13, 5, 28, 20, 12, 4];

  it.each([
    ['133457799BBCDFF1', '0123456789ABCDEF', '85E813540F0AB405'],
    ['0101010101010101', '8000000000000000', '95F8A5E5DD31D900'],
    ['7CA110454A1A6E57', '01A1D6D039776742', '690F5B0D9A26939B'],
  ])('with the standard key schedule, key %s gives the published digits', (key, plain, enciphered) => {
    // The second argument replaces the platform's own key order; without it the published digits
    // would not come out.
    const roundKeys = generateKeys(hexToBt64(key), standardHalf);
    expect(bt64ToHex(enc(hexToBt64(plain), roundKeys))).toBe(enciphered);
    expect(bt64ToHex(dec(hexToBt64(enciphered), roundKeys))).toBe(plain);
  });

  // Digits from a stock cipher whose key bits were rearranged to the same effect.
  it.each([
    [
      ['cvn', 'h7Rq', 'Xd2m'],
      'user/userDetailInfo1',
      '8DD006D628A0078CC2143FF3D20F0359C8AD5A2F40EB9983A4F34B5D9D2F193CBFC278BBC4C9A543',
    ],
    [['cvn', 'longer-key', 'x'], '{"姓名":"王小明"}', '6797B148DBC055DE6A3D670CC5A3946AC6457CBE3C414117'],
    [['k'], '张', '80D6D1BA5631567F'],
    [['k', '', 'x'], '张', '80D6D1BA5631567F'],
    [['k'], '', ''],
  ] as [[string, string?, string?], string, string][])('the keys %s encipher %s and back', (keys, text, digits) => {
    // 'longer-key' is cut into three pieces, so with 'cvn' and 'x' each block is enciphered five
    // times.
    expect(strEncode(text, ...keys)).toBe(digits);
    expect(strDecode(digits, ...keys)).toBe(text);
  });

  it('gives back whole emoji, drops zero characters and leaves an incomplete last block unread', () => {
    expect(strDecode(strEncode('血压🙂ok', 'cvn'), 'cvn')).toBe('血压🙂ok');
    expect(strDecode(strEncode('a\0b', 'cvn'), 'cvn')).toBe('ab');
    // Eight characters give 32 digits; with 31 left, only the first 16 form a whole block.
    expect(strDecode(strEncode('abcdefgh', 'cvn').slice(0, -1), 'cvn')).toBe('abcd');
  });
});
