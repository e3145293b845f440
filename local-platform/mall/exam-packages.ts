import type { ExamOrderRequest } from '../../src/common-modules/mall/modules/order/order.server';
import type { Call, Operation } from '../framework/operation';
import { commodityOf, costOf } from './commodities';
import { buy } from './purchases';

/** What the mall's order operation makes of an appointment. */
export function orderExamination(call: Call, { packageId, appointmentTime, invitationCode }: ExamOrderRequest) {
  const examPackage = commodityOf(call.world, packageId);
  const { name, picture, type } = examPackage;
  return buy(call, {
    name,
    picture,
    type,
    invitationCode,
    sum: costOf(examPackage, 1),
    exam: {
      baseExamProjectList: [],
      customizedExamProjectList: [],
      examDate: appointmentTime,
      AMOrPM: '上午',
      startTime: '08:00',
      endTime: '10:30',
      address: '江州市东湖区健康路6号 体检中心3楼',
    },
  });
}

/** Examinations in packages. What they cost stands among the commodities. */
export const examPackageOperations: Operation[] = [];
