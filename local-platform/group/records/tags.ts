import type { PatientTag } from '../../../src/common-modules/group/tags/tag';

type CatalogueTag = Required<Pick<PatientTag, 'id' | 'parentId' | 'tagName' | 'tagType'>> & { id: number };

/** What doctors can say of a patient, each kind with what belongs to it. */
const kinds: Record<string, string[]> = {
  慢性病: ['高血压', '糖尿病', '高尿酸', '高血脂', '慢性肾脏病'],
  移植: ['肾移植', '肝移植', '活体供肾', '曾有排异', '等待移植'],
  透析: ['血液透析', '腹膜透析', '内瘘术后'],
  随访: ['重点随访', '按期随访', '失访'],
  // More than a dialog has room for.
  用药: [
    '他克莫司',
    '环孢素',
    '霉酚酸酯',
    '西罗莫司',
    '激素',
    '降压药',
    '降糖药',
    '降脂药',
    '降尿酸药',
    '促红素',
    '铁剂',
    '磷结合剂',
  ],
};

const names = Object.entries(kinds);

/** Flat, the kinds before their tags. */
export const tagCatalogue: CatalogueTag[] = [
  ...names.map(([tagName], index) => ({ id: 901 + index, parentId: null, tagName, tagType: '1' })),
  ...names.flatMap(([, children], kind) =>
    children.map((tagName, index) => ({ id: 801 + kind * 20 + index, parentId: 901 + kind, tagName, tagType: '1' })),
  ),
];

export const tagNamed = (name: string) => tagCatalogue.find(({ tagName }) => tagName === name)!;
