/*
 * Turns what one machine has measured into advice in plain words. Each value flagged high or low
 * is looked up by its name in a table, repeated advice is merged, and a general sentence fills in
 * where the table has nothing to say.
 */
import type { HealthAdvice, VtqItemInterpretation } from '../../src/common-modules/quarnel-vtq/examinations';
import type { MeasuredItem } from './examinations';

const highPressure =
  '血压偏高。请坐着休息五分钟后再量一次，并在家早晚各量一次、记录一周。多次达到140/90以上，请到医院就诊；正在吃降压药的，请不要自行停药或加量。';
const lowPressure = '血压偏低。起床、起身时请慢一些；经常头晕或眼前发黑，请到医院检查。';
/**
 * Shared by body mass index and body fat. Their openings differ, so when both are high both pieces
 * of advice are shown.
 */
const lessFat = '建议少吃油炸食品和甜食，每周快走五次，每次半小时。膝关节不好的，可以改为游泳或骑车。';

/** What is said of a value that is too high or too low. */
const advices: Partial<Record<string, { high?: string; low?: string }>> = {
  体质指数: {
    high: `体重偏重。${lessFat}`,
    low: '体重偏轻。请三餐规律，多吃鱼、蛋、奶和豆制品；近来没有节食却瘦了很多，请到医院检查。',
  },
  体脂率: { high: `身体脂肪偏多。${lessFat}`, low: '身体脂肪偏少。请不要节食，保证每天的主食和蛋白质。' },
  体水分率: {
    high: '身体水分偏多。如果腿脚浮肿，请到医院检查。',
    low: '身体水分偏少。请少量多次喝水；医生要求限制喝水的，请听医生的。',
  },
  内脏脂肪等级: { high: '腹部脂肪偏多。晚餐吃七分饱，少喝酒，并每年查一次血糖和血脂。' },
  收缩压: { high: highPressure, low: lowPressure },
  舒张压: { high: highPressure, low: lowPressure },
  脉搏: {
    high: '心跳偏快。请坐着休息后再量一次；安静时总是超过100次，请到医院检查。',
    low: '心跳偏慢。经常锻炼的人可以如此；如果头晕、乏力，请到医院检查。',
  },
  用力肺活量: { low: '呼气量偏小，可能是没有用力吹到底。请再测一次；仍然偏小，请到呼吸科检查。' },
  一秒率: { low: '呼气不够通畅。请不要吸烟，远离油烟和粉尘，并到呼吸科做一次肺功能检查。' },
  体温: {
    high: '体温偏高。请多喝水、多休息，半小时后再量一次；持续发热，请就医。',
    low: '体温偏低。请保暖后再量一次。',
  },
  血氧饱和度: { low: '血氧偏低。请把手捂热再测一次；仍低于95%，或者胸闷、气短，请尽快就医。' },
  T值: { low: '骨量偏低。请多晒太阳，常吃奶和豆制品，在家防止跌倒，并到医院做一次骨密度检查。' },
};

export function interpretMeasured({ vtqExaminationItemName, detailList }: MeasuredItem): VtqItemInterpretation {
  const found = (detailList ?? []).flatMap((value) => {
    const { abnormalResult, vtqExaminationItemDetailName: name } = value;
    // Values without a flag are dropped, and so are those the table does not cover: the flag
    // "abnormal", or a direction with no entry, such as a low 内脏脂肪等级.
    return (abnormalResult && advices[name]?.[abnormalResult as 'high' | 'low']) || [];
  });
  // Both pressures lead to the same words.
  const healthAdvises: HealthAdvice[] = [...new Set(found)].map((advise) => ({ advise }));
  const isAbnormal = detailList?.some(({ abnormalResult }) => abnormalResult);
  // Used only when no advice was found. It still tells a flagged value without an entry from a
  // result with no flag at all.
  const otherwise = isAbnormal ? '有数值超出正常范围，请咨询医生。' : '本次检测在正常范围内。有不适时，请就医。';
  return {
    vtqExaminationItemName,
    vtqExaminationItemDetailList: detailList,
    healthAdvises: healthAdvises.length ? healthAdvises : [{ advise: otherwise }],
  };
}
