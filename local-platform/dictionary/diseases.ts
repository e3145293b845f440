import { findOrRefuse } from '../framework/operation';

const disease = (id: number, name: string) => ({ id, name, diseaseDetailId: 500 + id });

/** What the platform reads from lab values. The bot knows them by their `diseaseDetailId`. */
export const diseases = {
  diabetes: disease(1, '2型糖尿病'),
  uricAcid: disease(2, '高尿酸血症'),
  lipids: disease(3, '高脂血症'),
  anaemia: disease(4, '肾性贫血'),
  hepatitis: disease(5, '乙型肝炎病毒携带'),
  lowTacrolimus: disease(6, '他克莫司浓度偏低'),
  pressure: disease(7, '移植后高血压'),
  hypertension: disease(11, '高血压'),
  kidneys: disease(12, '慢性肾脏病'),
};

export const diseaseOf = (id: number | string) => findOrRefuse(Object.values(diseases), { id }, '该疾病不存在');
