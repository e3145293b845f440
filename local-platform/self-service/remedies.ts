/*
 * Links diseases to symptoms and symptoms to remedies for people who treat themselves. The tables
 * hang together by their Chinese words alone: a disease in diseaseCategories is a key of
 * symptomsOf, a symptom listed there is a key of symptoms, and relieves uses the same words again.
 * A spelling that differs in one place breaks the link without a type error, since they are plain
 * strings. All of it is built once, when the module loads.
 */
import { type Hue, type Thing, picture } from '../mall/pictures';

/** Kinds of diseases against which people take drugs on their own, with their short names. */
export const diseaseCategories: [name: string, shortName: string, diseases: string[]][] = [
  ['呼吸系统疾病', '呼吸', ['普通感冒', '急性支气管炎', '过敏性鼻炎']],
  ['消化系统疾病', '消化', ['慢性胃炎', '反流性食管炎', '急性胃肠炎']],
  ['皮肤疾病', '皮肤', ['荨麻疹', '湿疹']],
  ['头痛和肌肉关节疼痛', '疼痛', ['紧张性头痛', '偏头痛', '腰肌劳损', '膝骨关节炎']],
  ['营养和代谢疾病', '营养', ['缺铁性贫血', '骨质疏松']],
];

/** By the diseases of the knowledge base. */
export const symptomsOf: Record<string, string[]> = {
  普通感冒: ['发热', '鼻塞流涕', '打喷嚏', '咽痛', '咳嗽', '头痛', '全身酸痛'],
  急性支气管炎: ['咳嗽', '痰多', '发热'],
  过敏性鼻炎: ['打喷嚏', '鼻塞流涕', '鼻痒'],
  慢性胃炎: ['上腹痛', '腹胀', '反酸'],
  反流性食管炎: ['反酸', '烧心'],
  急性胃肠炎: ['腹泻', '呕吐', '发热'],
  荨麻疹: ['风团', '皮肤瘙痒'],
  湿疹: ['皮肤瘙痒', '皮肤干燥'],
  紧张性头痛: ['头痛', '颈肩酸痛'],
  偏头痛: ['头痛', '恶心'],
  腰肌劳损: ['腰痛'],
  膝骨关节炎: ['关节痛', '关节僵硬'],
  缺铁性贫血: ['乏力', '面色苍白'],
  骨质疏松: ['腰痛', '腿抽筋'],
};

/** What each of them means. */
export const symptoms: Record<string, string> = {
  发热: '腋下体温超过37.3℃',
  鼻塞流涕: '一侧或两侧鼻子不通气，流清涕或黄涕',
  打喷嚏: '一天多次，常连着几个',
  咽痛: '吞咽时喉咙疼痛或干痒',
  咳嗽: '白天或夜里反复咳嗽',
  头痛: '额头、两侧或后脑勺疼痛发紧',
  全身酸痛: '肌肉酸痛，没有力气',
  痰多: '痰黏稠，不容易咳出来',
  鼻痒: '鼻子里发痒，总想揉',
  上腹痛: '肚脐以上隐痛或胀痛',
  腹胀: '吃一点就饱，肚子发胀',
  反酸: '酸水从胃里反到嘴里',
  烧心: '胸骨后面有烧灼感，躺下时加重',
  腹泻: '一天三次以上，大便稀',
  呕吐: '把胃里的东西吐出来',
  风团: '皮肤上鼓起红色或苍白的包块，一天内消退',
  皮肤瘙痒: '皮肤发痒，忍不住抓',
  皮肤干燥: '皮肤粗糙、脱屑',
  颈肩酸痛: '脖子和肩膀发紧、酸痛',
  恶心: '想吐，闻到气味时加重',
  腰痛: '腰部酸痛，久坐或弯腰后加重',
  关节痛: '走路、上下楼时疼痛',
  关节僵硬: '早晨起床时活动不开',
  乏力: '活动一会儿就累',
  面色苍白: '脸色、嘴唇和指甲发白',
  腿抽筋: '小腿肌肉突然收紧疼痛，多在夜里',
};

/**
 * Either drugIds leads to the catalogue or price is given here. The list below fills one of the
 * two for each remedy, though the type leaves both optional.
 */
export interface Remedy {
  name: string;
  picUrl: string;
  relieves: string[];
  /** In the knowledge base. Without any, the catalogue does not have it. */
  drugIds?: number[];
  /** 0 Chinese medicine, 1 western medicine, 2 dietary supplement. */
  type?: number;
  /** Of what the catalogue does not have. */
  price?: number;
}

/**
 * Splits relieves at single spaces, so two in a row would add an empty symptom. The picture gets
 * at most six characters of the name: 对乙酰氨基酚片 becomes 对乙酰氨基酚. Whatever is in more is spread last
 * and wins over type 1; the nasal spray passes type: undefined and so ends up without a type.
 */
const remedy = (name: string, relieves: string, [thing, hue]: [Thing, Hue], more: Partial<Remedy>): Remedy => ({
  name,
  relieves: relieves.split(' '),
  picUrl: picture(thing, hue, name.slice(0, 6)),
  type: 1,
  ...more,
});

/**
 * No entry relieves 恶心 or 皮肤干燥, so whoever looks up remedies by symptom has to cope with finding
 * none.
 */
export const remedies: Remedy[] = [
  remedy('布洛芬', '发热 头痛 咽痛 全身酸痛 颈肩酸痛 腰痛 关节痛', ['box', 'rose'], { drugIds: [741, 742] }),
  remedy('对乙酰氨基酚片', '发热 头痛 咽痛 全身酸痛', ['box', 'blue'], { drugIds: [743] }),
  remedy('复方氨酚烷胺胶囊', '发热 头痛 鼻塞流涕 打喷嚏 全身酸痛', ['box', 'blue'], { drugIds: [744] }),
  remedy('感冒清热颗粒', '发热 鼻塞流涕 头痛 咳嗽 咽痛', ['pouch', 'green'], { drugIds: [747], type: 0 }),
  remedy('氯雷他定片', '打喷嚏 鼻塞流涕 鼻痒 风团 皮肤瘙痒', ['box', 'teal'], { drugIds: [733] }),
  remedy('盐酸西替利嗪片', '打喷嚏 鼻塞流涕 鼻痒 风团 皮肤瘙痒', ['box', 'violet'], { drugIds: [734] }),
  remedy('盐酸氨溴索口服溶液', '痰多 咳嗽', ['bottle', 'amber'], { drugIds: [745] }),
  remedy('氢溴酸右美沙芬片', '咳嗽', ['box', 'sand'], { drugIds: [746] }),
  remedy('薄荷润喉糖', '咽痛 咳嗽', ['tin', 'green'], { type: 2, price: 12.8 }),
  remedy('生理性海水鼻腔喷雾', '鼻塞流涕 鼻痒 打喷嚏', ['bottle', 'blue'], { type: undefined, price: 49 }),
  remedy('蒙脱石散', '腹泻', ['box', 'green'], { drugIds: [748] }),
  remedy('口服补液盐散', '腹泻 呕吐', ['box', 'teal'], { drugIds: [749] }),
  remedy('铝碳酸镁咀嚼片', '上腹痛 腹胀 反酸 烧心', ['box', 'amber'], { drugIds: [750] }),
  remedy('奥美拉唑肠溶胶囊', '反酸 烧心 上腹痛', ['box', 'violet'], { drugIds: [710] }),
  remedy('炉甘石洗剂', '皮肤瘙痒 风团', ['bottle', 'rose'], { drugIds: [751] }),
  remedy('双氯芬酸二乙胺乳胶剂', '颈肩酸痛 腰痛 关节痛 关节僵硬 全身酸痛', ['tube', 'blue'], { drugIds: [752] }),
  remedy('补铁剂', '乏力 面色苍白', ['box', 'rose'], { drugIds: [724, 725] }),
  remedy('碳酸钙D3片', '腿抽筋 腰痛', ['bottle', 'sand'], { drugIds: [706] }),
];
