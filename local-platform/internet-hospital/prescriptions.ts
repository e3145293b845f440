import type { HisPrescriptionRecord } from '../../src/common-modules/internet-hospital/his-records';
import type { ClinicBooking } from './bookings';
import { clinicPlaceOf } from './clinics';

/** What a doctor has prescribed at a visit: a medicine, an examination, and a medicine that was taken back. */
export function prescriptionsOf({ number, hours }: ClinicBooking): HisPrescriptionRecord[] {
  const { ksmc, ysmc } = clinicPlaceOf(hours);
  const head = { kfksmc: ksmc, kfysmc: ysmc || '值班医生', kfsj: `${hours.day} 08:40`, shzt: '已审核' };
  const dose = { ypbz: 1, ypjl: 100, jldw: 'mg', yfmc: '口服，每日一次', yyts: 28 };
  return [
    {
      ...head,
      ...dose,
      cfmc: '西药处方',
      cfxh: `${number}1`,
      jlzt: 0,
      xmmc: '阿司匹林肠溶片',
      je: 15.6,
      xmsl: 1,
      fyzt: '1',
    },
    { ...head, cfmc: '检验申请', cfxh: `${number}2`, jlzt: '0', xmmc: '肾功能检查', je: '60.00', xmsl: 1, ypbz: '0' },
    { ...head, ...dose, cfmc: '西药处方', cfxh: `${number}3`, jlzt: 1, xmmc: '氯沙坦钾片', je: 32.4, xmsl: 2, fyzt: 0 },
  ];
}
