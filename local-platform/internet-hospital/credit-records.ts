/*
 * Answers an enciphered question for the credit records of a visit card, with an enciphered reply.
 * A card number of the wrong form gets code 0, while a well-formed one without records gets code 1
 * and an empty list.
 */
import type { CreditQuery, CreditRecord } from '../../src/common-modules/internet-hospital/internet-hospital.server';
import { daysAgo } from '../framework/days';
import { operation, required } from '../framework/operation';
import { type Enciphered, decipher, encipher } from './cipher';

/** By the number of the card. */
const creditRecords = (): Record<string, CreditRecord[] | undefined> => ({
  VM201001: [
    {
      recordTime: `${daysAgo(212)} 09:30:00`,
      name: '周建国',
      mainCause: '预约后未按时就诊',
      secondCauses: '未提前取消预约',
    },
    { recordTime: `${daysAgo(540)} 14:00:00`, name: '周建国', mainCause: '预约后未按时就诊', secondCauses: '' },
  ],
});

export const creditOperations = [
  operation<Enciphered>('POST', 'l', 'internetHospitalInterface/creditRecords', (body) => {
    const query = decipher<CreditQuery>(body);
    required(query, 'cardType');
    const cardNo = required(query, 'cardNo');
    // At least six letters, digits or underscores: VM201001 passes, while a shorter number is told
    // that no card was found.
    if (!/^\w{6,}$/.test(cardNo)) return encipher({ code: 0, msg: '未查询到该就医卡' });
    return encipher({ code: 1, patientInfoList: creditRecords()[cardNo] ?? [] });
  }),
];
