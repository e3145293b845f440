import type {
  BotAnswer,
  BotCard,
  BotCardEntry,
  BotMatchedEntity,
  PelkinBotServer,
} from '../../src/common-modules/pelkin-bot/pelkin-bot.server';
import { hospitals } from '../dictionary/hospitals';
import { dangerIn } from '../dangers/words';
import { operation, pageOf, required } from '../framework/operation';
import { referralFor } from '../self-service/complaints';
import { clinicalEntries } from './clinical';
import { type KnowledgeEntry, fieldsOf, knowledge, mentions, names, treats } from './knowledge';
import { answeredQuestions, smallTalk, titledAnswers } from './questions';

interface Question {
  q: string;
  /** The kind of card wanted; "qa" for an answer in words. */
  type?: string;
  pageNum?: number;
  pageSize?: number;
}

/** Entries that a card of the chat shows; the rest is asked for page by page. */
const IN_CHAT = 10;

/** What a question wants to know, and the sections that tell it. The first that fits counts. */
const wishes: [question: RegExp, heading: RegExp][] = [
  [/处方/, /药品类别|用法用量/],
  [/商品名/, /商品名/],
  [/成分/, /主要成分/],
  [/企业|厂家/, /生产企业/],
  [/孕|哺乳/, /孕妇|禁忌/],
  [/酒/, /注意事项/],
  [/一起|同时|同服|柚/, /相互作用/],
  [/副作用|不良反应|毒性/, /不良反应/],
  [/使用方法|用法|用量|怎么(服|吃|用)|[吃服用]几/, /用法用量/],
  [/正常|范围/, /参考范围/],
  [/什么是|是什么(病|指标)?$/, /概述|临床意义/],
  [/症状|表现/, /常见表现/],
  [/治疗|吃什么药/, /治疗|异常/],
  [/吃|饮食|运动|注意/, /日常管理|注意事项/],
  [/[高低升降]|阳性|怎么办|意义|问题/, /异常|日常管理/],
  [/^/, /概述|适应症|用法用量|临床意义|参考范围|检查目的/],
];

const symptomNames: Record<string, string> = { 发烧: '发热', 浮肿: '水肿' };

const isAskedBy =
  (q: string) =>
  ([question]: [question: RegExp, ...texts: string[]]) =>
    question.test(q);

const inWords = (type: string, show_msg: string): BotAnswer => ({
  map: '',
  list: [{ type, list: [{ show_id: 0, show_msg }] }],
});

function entryOf({ type, id, name, company }: KnowledgeEntry): BotCardEntry {
  return { type, show_id: id, show_msg: name, company_name: company };
}

function hospitalOf({ hospitalId, hospitalName, address }: (typeof hospitals)[number]): BotCardEntry {
  return {
    type: 'hospital',
    show_id: hospitalId,
    hospital_id: hospitalId,
    hospital_cn_name: hospitalName,
    hospital_address: address,
  };
}

/** The entry with the sections that answer the question; its first two where none does in particular. */
function matched(entry: KnowledgeEntry, q: string): BotMatchedEntity {
  // "高血压" does not ask what to do about something high.
  const wish = [entry.name, ...(entry.aliases ?? [])].reduce((text, name) => text.replace(name, ''), q);
  const fields = fieldsOf(entry);
  const answering = ([, heading]: (typeof wishes)[number]) =>
    fields.filter(({ fieldName }) => heading.test(fieldName!));
  const wanted =
    wishes
      .filter(([question]) => question.test(wish))
      .map(answering)
      .find(({ length }) => length) ?? [];
  const ids = (wanted.length ? wanted : fields.slice(0, 2)).map(({ id }) => id);
  return { ...entryOf(entry), show_field_id: ids.join() };
}

/** "头孢类抗菌药" is asked for as "头孢", "抗过敏药" as "抗过敏". */
const isOfClassIn = (q: string) => (entry: KnowledgeEntry) =>
  entry.type === 'drug' && !!entry.group && q.includes(entry.group.replace(/类.*|药$/, ''));

const ofType = (type: string, test: (entry: KnowledgeEntry) => boolean) =>
  knowledge.filter((entry) => entry.type === type && test(entry));

/** What else is worth a look for somebody who asks about this. */
function related(self: KnowledgeEntry): Record<string, KnowledgeEntry[]> {
  const tellsOf = (other: KnowledgeEntry) => mentions(self, other) || mentions(other, self);
  switch (self.type) {
    case 'disease':
      return { drug: ofType('drug', (drug) => treats(drug, self)), index: ofType('index', tellsOf) };
    case 'drug':
      return { disease: ofType('disease', (disease) => treats(self, disease)) };
    case 'index':
      return { disease: ofType('disease', tellsOf), med_lab_science: ofType('med_lab_science', tellsOf) };
    default:
      return { index: ofType('index', tellsOf) };
  }
}

/** What the question names outside the knowledge base. */
function named(q: string): BotMatchedEntity | undefined {
  const titled = titledAnswers.findIndex(isAskedBy(q));
  if (titled >= 0) {
    const [, show_name, show_msg] = titledAnswers[titled];
    return { type: 'template', show_id: 901 + titled, show_name, show_msg };
  }
  const hospital = hospitals.find(({ hospitalName }) => q.includes(hospitalName));
  if (hospital) return hospitalOf(hospital);
  const words = Object.entries(symptomNames).reduce((text, [word, name]) => text.replaceAll(word, name), q);
  return clinicalEntries.find(({ show_name }) => words.includes(show_name));
}

/** All cards for a question, with all their entries. */
function cardsFor(q: string, entry?: KnowledgeEntry): BotCard[] {
  const clinical = (type: string, word: string): BotCard => ({
    type,
    list: q.includes(word) ? clinicalEntries.filter((item) => item.type === type) : [],
  });
  const sameClass = knowledge.filter(isOfClassIn(q));
  const entries = { ...(entry && related(entry)), ...(sameClass.length && { drug: sameClass }) };
  const inTown = hospitals.filter(({ hospitalName }) => q.includes(hospitalName.slice(0, 3)));
  return [
    ...Object.entries(entries).map(([type, list]): BotCard => ({ type, list: list.map(entryOf) })),
    { type: 'hospital', list: /医院/.test(q) ? (inTown.length ? inTown : hospitals).map(hospitalOf) : [] },
    clinical('clinical_crisis', '危象'),
    clinical('clinical_pathway', '路径'),
    clinical('symptom', '症状'),
  ].filter(({ list }) => list!.length);
}

/** The entry that a question names; a kind narrows it down. */
const entryIn = (q: string, kind?: string) =>
  names.find(({ name, entry }) => q.toUpperCase().includes(name.toUpperCase()) && (!kind || entry.type === kind))
    ?.entry;

/** A card of the chat with all its entries, page by page. */
function pageOfCard({ q, type, ...page }: Question): BotAnswer | null {
  const card = cardsFor(q, entryIn(q)).find((other) => other.type === type);
  return card ? { map: '', list: [{ ...card, list: pageOf(card.list!, page) }] } : null;
}

/** Where no answer is known: the question may have told of a danger all the same. */
const SEE_DOCTOR = '身体不舒服时，请当面咨询医生。症状严重或突然加重时，请立即到急诊科，或拨打120。';

const asksWhatToTake = /(能|可以).{0,6}[吃用服]|[吃用服]什么/;

/** Whether a drug is one for people with a transplant, or its insert has a part for the expectant mother who asks. */
const isMadeFor = (drug: KnowledgeEntry | undefined, q: string): boolean =>
  !!drug?.sections.some(([heading, content]) =>
    heading === '适应症' ? String(content).includes('移植') : /孕|哺乳/.test(q) && heading.startsWith('孕妇'),
  );

export function answer(question: Question): BotAnswer | null {
  const { type, pageNum } = question;
  if (pageNum) return pageOfCard(question);
  const q = question.q.replace(/换[过了]?(?=[肾肝])/, '移植');

  // The bot for patients with a transplant is asked without that word.
  const whole = type === 'qa' ? `肾移植：${q}` : q;
  // Who writes nothing but "心绞痛" looks it up.
  const danger = names.some(({ name }) => name === q) ? undefined : dangerIn(whole);
  if (danger) return inWords('qa', danger);
  const kind = type === 'qa' ? undefined : type;
  const known = !kind && answeredQuestions.find(isAskedBy(whole));
  if (known) return inWords('qa', known[1]);

  const found = named(q);
  const drug = !kind && asksWhatToTake.test(q) ? entryIn(q, 'drug') : undefined;
  // Cards would name drugs that are for others: whom a doctor has to ask about each, is told so.
  const referral = !kind && found?.type !== 'template' && asksWhatToTake.test(q) && referralFor(whole);
  if (referral && !isMadeFor(drug, q)) return inWords('qa', referral.advice);
  if (found && (!kind || found.type === 'template')) {
    return { map: found, list: [], quanKeFlag: found.type === 'symptom' };
  }

  // "高血压能吃布洛芬吗" is about the drug.
  const entry = drug ?? entryIn(q, kind);
  const cards = cardsFor(q, entry).filter((card) => !kind || card.type === kind);
  const isUnwell = /不舒服|难受|疼|痛/.test(q);
  if (entry || cards.length) {
    return {
      map: entry ? matched(entry, q) : '',
      list: cards.map((card) => ({ ...card, list: card.list!.slice(0, IN_CHAT) })),
      quanKeFlag: isUnwell || q.includes('怎么办'),
    };
  }
  const talk = !isUnwell && smallTalk.find(isAskedBy(q));
  if (talk) return inWords('gossip', talk[1]);
  if (kind) return null;
  const sorry = isUnwell ? '' : '很抱歉，我还不知道怎么回答这个问题。\n\n';
  return { ...inWords('qa', referralFor(whole)?.advice ?? sorry + SEE_DOCTOR), quanKeFlag: isUnwell };
}

export const answerOperations = [
  operation<Question, PelkinBotServer['getAnswer']>('PUT', 'n', 'pelkin/getAnswer', (params) =>
    answer({ ...params, q: required(params, 'q') }),
  ),
];
