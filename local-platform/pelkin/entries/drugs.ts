import { drugOf } from '../../dictionary/drugs';
import type { KnowledgeEntry, KnowledgeSection } from '../knowledge';

/** Name and class are those of the dictionary. */
function drug(id: number, company: string, aliases: string[], sections: KnowledgeSection[]): KnowledgeEntry {
  const { showName: name, category: group } = drugOf(id);
  return { type: 'drug', id, name, aliases, company, group, sections };
}

export const drugEntries: KnowledgeEntry[] = [
  drug(
    711,
    '云溪制药有限公司',
    ['他克莫司', '普特彼'],
    [
      ['主要成分', '<p>他克莫司。</p>'],
      ['适应症', '<p>预防肝脏或肾脏移植术后的移植物排斥反应。</p>'],
      [
        '用法用量',
        '<p>本品为处方药，剂量由移植医生根据血药浓度调整。一般每日分两次口服，间隔约12小时，每天在固定时间服用。</p><p>不要自行加量、减量或停药。</p>',
      ],
      ['不良反应', '<p>可能出现震颤、头痛、血压升高、血糖升高和肾功能异常等。出现不适请及时联系医生。</p>'],
      ['注意事项', '<p>服药期间应定期检查他克莫司谷浓度、肌酐和空腹血糖。避免食用西柚及其制品。</p>'],
    ],
  ),
  drug(
    716,
    '云溪制药有限公司',
    [],
    [
      ['适应症', '<p>预防肝脏或肾脏移植术后的移植物排斥反应。</p>'],
      ['用法用量', '<p>本品为处方药，一般每日早晨服用一次，整粒吞服。与他克莫司胶囊不能自行互换。</p>'],
    ],
  ),
];
