/*
 * Offers a fixed list of cancers grouped by body system, and keeps a single cancer entry in a
 * health record, which a save replaces as a whole.
 */
import type { CancerServerApis } from '../../src/common-modules/health-record/modules/cancer/cancer.server';
import { answersFor } from '../framework/operation';
import { recordOf } from './record';

const answer = answersFor<CancerServerApis>();

/**
 * Ids come from the positions: 胃癌 is 101, 肺癌 201, 鼻咽癌 202. Inserting a name or group in the middle
 * would shift the ids after it, so new ones belong at the end.
 */
const types = Object.entries({
  消化系统: ['胃癌', '肝癌', '食管癌', '结直肠癌', '胰腺癌', '胆囊癌'],
  呼吸系统: ['肺癌', '鼻咽癌', '喉癌'],
  泌尿系统: ['肾癌', '膀胱癌', '前列腺癌'],
  乳腺和妇科: ['乳腺癌', '宫颈癌', '子宫内膜癌', '卵巢癌'],
  内分泌系统: ['甲状腺癌', '肾上腺皮质癌'],
  血液和淋巴: ['白血病', '淋巴瘤', '多发性骨髓瘤'],
}).map(([name, cancers], group) => ({
  name,
  cancerList: cancers.map((cancer, position) => ({ id: (group + 1) * 100 + position + 1, name: cancer })),
}));

export const cancerOperations = [
  answer('getCancerList', 'PUT', 'k', 'cancerInfo/read/list', () => types),

  answer(
    'recCancerMainList',
    'PUT',
    'k',
    'recCancerMain/read/cancerMain',
    ({ newPatientUserId }, call) => recordOf(call, newPatientUserId).cancer,
  ),

  answer('recCancerMain', 'POST', 'k', 'recCancerMain', ({ newPatientUserId, ...cancer }, call) => {
    const record = recordOf(call, newPatientUserId ?? undefined, 'writeEntries');
    // An existing entry keeps its id and only a first one draws a new id. Fields missing from the
    // form are gone afterwards.
    record.cancer = { ...cancer, id: record.cancer?.id ?? call.world.newId() };
  }),
];
