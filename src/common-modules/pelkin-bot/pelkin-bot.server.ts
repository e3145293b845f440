import { Injectable } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ServerApis } from '@core/http/server-apis';
import type { KeywordEntry } from '@shared/keyword-links/keyword-link-provider';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import { map } from 'rxjs';

/** Something that an answer names. Which fields it has, beside its id and kind, follows from the kind. */
export interface BotCardEntry extends KeywordLinkItem {
  show_name?: string;
  /** A short text about a crisis or a symptom. */
  show_content?: string;
  /** A clinical pathway's document on the file host. */
  show_file?: string;
  /** The maker of a drug. */
  company_name?: string;
  hospital_id?: Id;
  hospital_cn_name?: string;
  hospital_address?: string;
}

/** What the question itself is about. */
export interface BotMatchedEntity extends BotCardEntry {
  /** The sections that answer the question, as `getPelkinDetail` takes them. */
  show_field_id?: string;
}

/** One bubble of an answer. The kind says how it is drawn. */
export interface BotCard {
  type: string;
  list?: BotCardEntry[] | null;
  /** The text of a card without a list. */
  show_msg?: string;
}

export interface BotAnswer {
  /** An empty text where the question names nothing that the bot knows. */
  map?: BotMatchedEntity | '';
  list?: BotCard[] | null;
  /** Self-diagnosis and triage may help with this question. */
  quanKeFlag?: boolean;
}

/** A section of a knowledge entry. */
export interface KnowledgeField {
  id: Id;
  fieldName?: string;
  /** The content of an "anomalyDescription" is the JSON text of a list of `{ typeName, content }`. */
  fieldEngName?: string;
  /** The server's markup. */
  content?: string | null;
}

export interface KnowledgeDetail {
  /** The terms in the texts that other entries explain. */
  keywords?: KeywordEntry[] | null;
  detail?: KnowledgeField[] | null;
  /** Of a drug: others that do the same. */
  otherDrugList?: BotCardEntry[] | null;
}

export interface DrugPrice {
  drugName?: string;
  companyName?: string;
  DosageForm?: string;
  form?: string;
  retailPrice?: number;
}

/** What the knowledge pages are opened with. */
export interface PelkinDetailParams {
  info?: BotMatchedEntity;
  /** Where the home button leads; to the bot without it. */
  backUrl?: string;
}

@Injectable({ providedIn: 'root' })
export class PelkinBotServer extends ServerApis {
  /** A question of the chat goes without a page; `type` narrows the answer to one kind of card. */
  getAnswer(q: string | undefined, type?: string, pageNum?: number, pageSize?: number) {
    return this.data<BotAnswer>('PUT', 'n', 'pelkin/getAnswer', { q, pageNum, pageSize, type });
  }

  /** Undefined where the reply has no `data`, which the page of a drug tells from null. */
  getPelkinDetail(params: { id: Id; fieldIds?: string; type?: string }) {
    return this.reply<KnowledgeDetail>('GET', 'q', 'pelkin/read/detail', params).pipe(map(({ data }) => data));
  }

  getHospitalDetail(params: { id?: Id; fieldId: string }) {
    return this.data<KnowledgeDetail | KnowledgeField[]>('PUT', 'n', 'medHospital/read/detail', params);
  }

  /** A disease that the smart diagnosis has named. */
  TDisease({ diseaseId }: { diseaseId: Id }) {
    return this.data<KnowledgeDetail | KnowledgeField[]>('PUT', 'n', 'tDisease/read/diseaseDetail', { diseaseId });
  }

  findRelateContent(type: string | undefined, id: Id) {
    return this.rows<BotCardEntry>('PUT', 'n', 'drug/findRelateContent', { id, type });
  }

  onLineQueryDrugPrice(params: { drugId: Id }) {
    return this.data<{ rows?: DrugPrice[] | null }>('PUT', 'n', 'drug/onLineQueryDrugPrice', params);
  }
}
