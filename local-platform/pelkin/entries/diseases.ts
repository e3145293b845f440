/*
 * Lists the diseases of the knowledge base, with ids from the dictionary and sections of ready
 * HTML.
 */
import { diseases } from '../../dictionary/diseases';
import type { KnowledgeEntry, KnowledgeSection } from '../knowledge';

const disease = (id: number, name: string, aliases: string[], sections: KnowledgeSection[]): KnowledgeEntry => ({
  type: 'disease',
  id,
  name,
  aliases,
  sections,
});

/**
 * A drug treats a disease if its 适应症 section contains this name word for word; aliases don't
 * count. Field ids follow from a section's position, so a section put in between shifts those
 * after it.
 */
export const diseaseEntries: KnowledgeEntry[] = [
  disease(
    diseases.diabetes.diseaseDetailId,
    '2型糖尿病',
    ['糖尿病'],
    [
      ['概述', '<p>2型糖尿病是一种以血糖长期偏高为特征的慢性病，与胰岛素作用减弱和分泌不足有关。</p>'],
      ['常见表现', '<p>早期常无症状。血糖明显升高时可有口渴、多饮、多尿和体重下降。</p>'],
      ['相关检查', '<p>常用检查有空腹血糖和糖化血红蛋白，是否患病由医生结合结果判断。</p>'],
      ['日常管理', '<p>均衡饮食、规律运动、按医嘱用药并定期复查。不要自行停药或改变剂量。</p>'],
    ],
  ),
  disease(
    diseases.anaemia.diseaseDetailId,
    '肾性贫血',
    ['贫血'],
    [
      ['概述', '<p>肾性贫血是慢性肾病患者常见的并发症，多与肾脏产生的促红细胞生成素减少有关。</p>'],
      ['常见表现', '<p>乏力、面色苍白、活动后心慌气短。</p>'],
      ['相关检查', '<p>血红蛋白和铁代谢检查有助于了解贫血的程度和原因。</p>'],
    ],
  ),
];
