/*
 * Answers the requests for knowledge base entries, hospital details, related drugs and prices.
 * Most handlers look up an entry by type and id, then pass it to helpers that compare the texts of
 * drugs and diseases and turn the matches into cards. The lists of drugs and diseases are filtered
 * once at load, and no request changes them. An entry that isn't found gives an empty answer
 * rather than a refusal.
 */
import type { BotCardEntry, PelkinBotServer } from '../../src/common-modules/pelkin-bot/pelkin-bot.server';
import type { Id } from '../../src/core/http/server-reply';
import { diseaseOf } from '../dictionary/diseases';
import { departments, hospitals } from '../dictionary/hospitals';
import { answersFor, findOrRefuse, required } from '../framework/operation';
import { pricesOf } from './drug-prices';
import { type KnowledgeEntry, clash, fieldsOf, findKnowledge, entriesNamedIn, knowledge, treats } from './knowledge';

const answer = answersFor<PelkinBotServer>();

const drugs = knowledge.filter(({ type }) => type === 'drug');
const diseases = knowledge.filter(({ type }) => type === 'disease');

const cardOf = ({ type, id, name, company }: KnowledgeEntry): BotCardEntry => ({
  type,
  show_id: id,
  show_msg: name,
  company_name: company,
});

/**
 * The check for a group keeps drugs that have none from counting as one group.
 */
const ofOneGroup = (self: KnowledgeEntry) =>
  drugs.filter((drug) => drug !== self && drug.group && drug.group === self.group);

const diseasesOf = (drug: KnowledgeEntry) => diseases.filter((disease) => treats(drug, disease));

/** Drugs for a disease; for a drug, those that treat the same disease in another way and go with it. */
function related(self: KnowledgeEntry) {
  // A drug whose approved uses name no known disease ends up with no related drugs, since nothing
  // can match an empty list.
  const treated = self.type === 'drug' ? diseasesOf(self) : [self];
  // Drugs of the same group are left out here because they are alternatives, listed by ofOneGroup.
  // One without a group passes. The cut to five comes last, so it counts only drugs that fit, in
  // the order of the knowledge base.
  return drugs
    .filter((drug) => drug !== self && (!drug.group || drug.group !== self.group) && !clash(self, drug))
    .filter((drug) => treated.some((disease) => treats(drug, disease)))
    .slice(0, 5);
}

/** The assistant bot: its answers, and the knowledge base behind them. */
export const pelkinOperations = [
  answer('getPelkinDetail', 'GET', 'q', 'pelkin/read/detail', (params) => {
    // The id may also be a lab value's code: with type index, 1901 and CEA find the same entry.
    const entry = findKnowledge(required(params, 'type'), required(params, 'id'));
    if (!entry) return null;
    // The keywords come from all sections, even when fieldIds narrows the detail to a few.
    const detail = { keywords: entriesNamedIn(entry), detail: fieldsOf(entry, params.fieldIds) };
    return entry.type === 'drug' ? { ...detail, otherDrugList: ofOneGroup(entry).map(cardOf) } : detail;
  }),

  answer('getHospitalDetail', 'PUT', 'n', 'medHospital/read/detail', (params) => {
    const { address } = findOrRefuse(hospitals, { hospitalId: required(params, 'id') }, '该医院不存在');
    // Departments without a parent are left out, so only the subordinate ones are named.
    const names = departments.filter(({ pId }) => pId).map(({ name }) => name);
    return [
      { id: 1, fieldName: '医院地址', content: `<p>${address}</p>` },
      { id: 2, fieldName: '开设科室', content: `<p>${names.join('、')}</p>` },
      { id: 3, fieldName: '就诊提示', content: '<p>请携带身份证、医保卡和以往的检查报告，建议提前预约挂号。</p>' },
    ];
  }),

  answer('TDisease', 'PUT', 'n', 'tDisease/read/diseaseDetail', (params) => {
    // The app sends a diseaseId, but entries are filed under the diseaseDetailId, hence the step
    // through the dictionary.
    const entry = findKnowledge('disease', diseaseOf(required(params, 'diseaseId')).diseaseDetailId);
    return entry && { keywords: entriesNamedIn(entry), detail: fieldsOf(entry) };
  }),

  answer('findRelateContent', 'PUT', 'n', 'drug/', (params: { id?: Id; type?: string }) => {
    const entry = findKnowledge(params.type, required(params, 'id'));
    return entry && related(entry).map(cardOf);
  }),

  answer('onLineQueryDrugPrice', 'PUT', 'n', 'drug/', (params) => {
    const entry = findKnowledge('drug', required(params, 'drugId'));
    // An unknown drug gives null, a known one without packs an empty list.
    return { rows: entry ? pricesOf(entry) : null };
  }),
];
