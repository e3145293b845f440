import { Gender } from '@shared/questionnaires/questionnaire-enums';

const day = '(0[1-9]|1[0-2])(0[1-9]|[12]\\d|3[01])';
/** Older residents know their number of 15 digits. */
const short = new RegExp(`^[1-9]\\d{5}(\\d{2})${day}\\d{2}(\\d)$`);
const long = new RegExp(`^[1-9]\\d{5}([1-9]\\d{3})${day}\\d{2}(\\d)[\\dX]$`);

/** What an identity number says of its holder; nothing when it is none. Mistyped digits are the server's concern. */
export function personByIdentityNumber(idCode: string): { birthday: string; gender: string } | undefined {
  const isShort = idCode.length === 15;
  const parts = (isShort ? short : long).exec(idCode);
  if (!parts) return undefined;
  const [, year, month, date, order] = parts;
  return {
    birthday: `${isShort ? '19' : ''}${year}-${month}-${date}`,
    gender: String(Number(order) % 2 ? Gender.MAN : Gender.WOMEN),
  };
}
