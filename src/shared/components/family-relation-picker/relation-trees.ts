/** A group of relations, or a relation that can be chosen. */
export interface RelationNode {
  name: string;
  children?: RelationNode[];
}

export const FAMILY_TREE = 'familyTree';
export const TRANSPLANTATION = 'transplantation';

const group = (name: string, relations: string[]): RelationNode => ({
  name,
  children: relations.map((relation) => ({ name: relation })),
});

export const familyTreeList: RelationNode[] = [
  group('祖辈', ['爷爷', '奶奶', '外公', '外婆']),
  group('父辈', ['爸爸', '妈妈', '岳父', '岳母']),
  group('子辈', ['儿子', '女儿']),
  group('孙辈', ['孙子', '孙女', '外孙', '外孙女']),
  group('夫妻', ['丈夫', '妻子']),
];

/** Donor and recipient of a kidney among relatives. */
export const transplantationList: RelationNode[] = [
  group('亲属肾移植', [
    '母-子',
    '父-子',
    '夫-妻',
    '母-女',
    '父-女',
    '兄-弟',
    '姐-弟',
    '弟-兄',
    '弟-姐',
    '姐-妹',
    '妹-姐',
    '其他',
  ]),
];
