import type { ExamHospital } from '../../src/common-modules/mall/modules/medical-exam-package/medical-exam-package.server';
import type { Id } from '../../src/core/http/server-reply';
import { findOrRefuse } from '../framework/operation';

export interface StoredExamHospital extends ExamHospital {
  /** How many it examines on each day of the week, from Sunday. */
  places: number[];
  hours: [startTime: string, endTime: string];
}

/** The first is offered at first. One takes few people, and one none. */
const hospitals: StoredExamHospital[] = [
  {
    id: 601,
    name: '江州市中心医院体检中心',
    address: '江州市东湖区健康路6号 体检中心3楼',
    places: [0, 12, 0, 8, 3, 20, 1],
    hours: ['08:00', '10:30'],
  },
  {
    id: 602,
    name: '江州市中医医院治未病中心',
    address: '江州市文昌街24号 门诊楼5楼',
    places: [0, 0, 0, 0, 2, 0, 0],
    hours: ['07:30', '09:30'],
  },
  {
    id: 603,
    name: '临川市第一人民医院健康体检与慢病管理中心（城西院区）',
    address: '临川市城西新区人民路与滨河大道交叉口东南角 体检楼1至4层',
    places: [0, 0, 0, 0, 0, 0, 0],
    hours: ['08:00', '11:00'],
  },
];

export const examHospitals = (): ExamHospital[] => hospitals.map(({ id, name, address }) => ({ id, name, address }));

export const examHospitalOf = (id: Id | null | undefined): StoredExamHospital =>
  id ? findOrRefuse(hospitals, { id }, '该体检机构暂不接受预约') : hospitals[0];
