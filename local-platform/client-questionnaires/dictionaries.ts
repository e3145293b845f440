/*
 * Answers lookups for questionnaires: diagnoses, ethnic groups and staff numbers. The lists are
 * fixed and built once when the module loads; each request only filters them.
 */
import type { KelmoraQuestionnaireServer } from '../../src/common-modules/common-questionnaire/modules/kelmora/kelmora-questionnaire.server';
import { answersFor, pageOf } from '../framework/operation';

/** Codes and names, each after the other. */
const items = (text: string) =>
  text.split(' ').flatMap((code, index, words) => (index % 2 ? [] : [{ code, name: words[index + 1] }]));

/**
 * Codes and names alternate with single spaces between them. A name containing a space would shift
 * every pair after it.
 */
const diagnoses: Record<string, { code: string; name: string }[]> = {
  diagnosis: items(
    'I10 原发性高血压 I11 高血压性心脏病 I20 心绞痛 I21 急性心肌梗死 I25 慢性缺血性心脏病 I48 心房颤动 I50 心力衰竭 I61 脑出血 I63 脑梗死 ' +
      'I65 颈动脉狭窄 I69 脑血管病后遗症 I70 动脉粥样硬化 E10 1型糖尿病 E11 2型糖尿病 E66 肥胖症 E78 高脂血症 E79 高尿酸血症 M10 痛风 ' +
      'N18 慢性肾脏病 J44 慢性阻塞性肺病 J45 支气管哮喘 K21 胃食管反流病 K25 胃溃疡 K76 脂肪肝 G45 短暂性脑缺血发作 G47 睡眠呼吸暂停 ' +
      'F32 抑郁发作 M81 骨质疏松症 E03 甲状腺功能减退症 E05 甲状腺功能亢进症 N20 肾结石 K80 胆石症',
  ),
  tcmDiagnosis: items(
    'A07.01 眩晕 A07.02 头痛 A08.01 中风 A08.02 中风先兆 A04.01 心悸 A04.02 胸痹 A04.03 不寐 A06.09 消渴 A17.41 脾胃虚寒 A10.27 腰痛 A07.12 耳鸣 A04.04 郁病',
  ),
};

/**
 * The code is the place in this list, padded to two digits: 汉族 is 01 and 朝鲜族 is 10. The order must
 * therefore stay.
 */
const ethnicities = (
  '汉族 蒙古族 回族 藏族 维吾尔族 苗族 彝族 壮族 布依族 朝鲜族 满族 侗族 瑶族 白族 土家族 哈尼族 哈萨克族 傣族 黎族 傈僳族 佤族 畲族 高山族 ' +
  '拉祜族 水族 东乡族 纳西族 景颇族 柯尔克孜族 土族 达斡尔族 仫佬族 羌族 布朗族 撒拉族 毛南族 仡佬族 锡伯族 阿昌族 普米族 塔吉克族 怒族 ' +
  '乌孜别克族 俄罗斯族 鄂温克族 德昂族 保安族 裕固族 京族 塔塔尔族 独龙族 鄂伦春族 赫哲族 门巴族 珞巴族 基诺族'
)
  .split(' ')
  .map((name, index) => ({ code: String(index + 1).padStart(2, '0'), name }));

const staff = [
  { staffNo: '1001', name: '方敏' },
  { staffNo: '1002', name: '丁国平' },
];

const answer = answersFor<KelmoraQuestionnaireServer>();

/**
 * Code and name are searched as one text, so "I1" finds I10 and I11. An empty name matches
 * everything, and an unknown type gives an empty page.
 */
export const clientDictionaryOperations = [
  answer('findDiagnosisCodeOfPage', 'POST', 'q', 'tDisease/', ({ type, name = '', ...page }) =>
    pageOf(
      (diagnoses[type] ?? []).filter((item) => (item.code + item.name).includes(name)),
      page,
    ),
  ),

  answer('findEthnicityList', 'GET', 'e', 'dictionary/', ({ name = '' }) =>
    ethnicities.filter((ethnicity) => ethnicity.name.includes(name)),
  ),

  answer('getKelmoraStaffNoByStaffNo', 'GET', 'o', 'questionnaire/', ({ staffNo }) => {
    // An unknown number is answered with exist false and a message, not refused.
    const found = staff.find((member) => member.staffNo === staffNo);
    return found ? { exist: true, ...found } : { exist: false, staffNo, name: '', msg: `没有工号${staffNo}，请核对` };
  }),
];
