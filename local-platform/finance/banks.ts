/*
 * Holds the sample banks and derives their branches from the area dictionary once, when the module
 * loads. Card numbers lead to a bank through its prefix, and branches lead back to it through
 * `bankId`.
 */
import { areas } from '../dictionary/areas';

interface Bank {
  id: number;
  name: string;
  /** How its card numbers begin. Some banks share a beginning. */
  cards: string;
}

export const banks: readonly Bank[] = [
  { id: 1, name: '江东银行', cards: '623001' },
  { id: 2, name: '远山银行', cards: '623002' },
  { id: 3, name: '江州农村商业银行', cards: '623003' },
  { id: 4, name: '南屏农村商业银行', cards: '623003' },
];

interface Branch {
  id: number;
  name: string;
  bankId: number;
  provinceId: number;
  cityId: number;
}

/** One in every city, and one in each of its districts. */
export const branches: readonly Branch[] = banks.flatMap((bank) =>
  areas
    .filter(({ type }) => type === 2)
    .flatMap((city) => {
      const place = { bankId: bank.id, provinceId: Number(city.parentId), cityId: Number(city.id) };
      const town = city.name.replace('市', '');
      const districts = areas.filter(({ parentId }) => parentId === city.id);
      // A city 甲市 with a district 乙区 gives 甲分行营业部 and 甲乙支行.
      const names = [`${town}分行营业部`, ...districts.map(({ name }) => `${town}${name.slice(0, -1)}支行`)];
      return names.map((name, index) => ({
        ...place,
        id: bank.id * 100_000 + place.cityId + index,
        name: bank.name + name,
      }));
    }),
);
