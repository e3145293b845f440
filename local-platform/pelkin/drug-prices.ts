/*
 * Turns a drug's knowledge base entry into price rows, one for each pack on sale. The packs are
 * keyed by the entry's id, while name and maker are taken from the entry itself. If a drug's id
 * changes there, its key has to change here too, or its prices vanish without an error.
 */
import type { DrugPrice } from '../../src/common-modules/pelkin-bot/pelkin-bot.server';
import type { KnowledgeEntry } from './knowledge';

/**
 * The first two are both strings, so the compiler won't notice them swapped.
 */
type Pack = [dosageForm: string, form: string, retailPrice: number];

/** What online pharmacies ask, by drug. They have no injections. */
const packs: Record<number, Pack[]> = {
  701: [
    ['片剂', '5mg×28片', 24.5],
    ['片剂', '5mg×7片', 7.8],
  ],
  702: [['胶囊剂', '80mg×28粒', 36]],
  703: [
    ['片剂', '0.5g×60片', 18.6],
    ['缓释片', '0.5g×30片', 22],
  ],
  704: [['片剂', '2mg×30片', 29.9]],
  705: [
    ['片剂', '20mg×28片', 42],
    ['片剂', '10mg×28片', 27.5],
  ],
  706: [['片剂', '600mg×60片', 58]],
  707: [['片剂', '50μg×100片', 31.8]],
  708: [['肠溶片', '100mg×30片', 12.5]],
  709: [['片剂', '40mg×14片', 33]],
  710: [['肠溶胶囊', '20mg×14粒', 15.9]],
  711: [
    ['胶囊剂', '0.5mg×50粒', 412],
    ['胶囊剂', '1mg×50粒', 1056],
  ],
  712: [['胶囊剂', '0.25g×40粒', 168]],
  717: [['软胶囊', '25mg×50粒', 196]],
  724: [['胶囊剂', '0.15g×10粒', 26]],
  733: [['片剂', '10mg×12片', 19.8]],
  734: [['片剂', '10mg×14片', 16.5]],
  741: [['缓释胶囊', '0.3g×20粒', 18.5]],
  742: [['口服混悬剂', '100ml:2g', 22]],
  743: [['片剂', '0.5g×12片', 8.5]],
  744: [['胶囊剂', '12粒', 15]],
  745: [['口服溶液', '100ml:0.6g', 24.8]],
  746: [['片剂', '15mg×24片', 13.2]],
  747: [['颗粒剂', '12g×10袋', 17.6]],
  748: [['散剂', '3g×10袋', 16]],
  749: [['散剂', '5.125g×6袋', 21]],
  750: [['咀嚼片', '0.5g×20片', 28]],
  751: [['洗剂', '100ml', 6.8]],
  752: [['乳胶剂', '20g', 29.9]],
};

/**
 * A drug without packs gives an empty list. Entry 701 gives two rows, 24.5 for 5mg×28片 and 7.8 for
 * 5mg×7片.
 */
export const pricesOf = ({ id, name, company }: KnowledgeEntry): DrugPrice[] =>
  (packs[id] ?? []).map(([DosageForm, form, retailPrice]) => ({
    drugName: name,
    companyName: company,
    DosageForm,
    form,
    retailPrice,
  }));
