/*
 * Builds the purchases a world starts with, from short rows naming commodity, quantity, state and
 * age in days. Times are counted back from now, so the samples do not grow old. The purchases are
 * written directly instead of going through `buy`, so no stock is taken and no cards are handed
 * over for them. Order ids and numbers, and the exam dates, depend on a row's position.
 */
import { StoreCommodityCatalogueType } from '../../src/common-modules/mall/commodity-kinds';
import { OrderState, OrderType } from '../../src/core/payment/payment';
import { itemsIn } from '../../src/common-modules/mall/modules/medical-exam-package/exam-items';
import { daysAgo, daysLater } from '../framework/days';
import { worldPart } from '../framework/world';
import { identityNumber, people } from '../people/people';
import { type Commodity, commodities, costOf } from './commodities';
import { examHospitalOf } from './exam-hospitals';
import { costOfItems, itemsOfPackage, orderedItem } from './exam-items';
import type { Purchase } from './purchases';

const { ExamPackage } = StoreCommodityCatalogueType;
const { NotPaid, Paid, Delivered, Received, Canceled, Finished, Refunded } = OrderState;

/** Unpaid orders are cancelled after a quarter of an hour. */
export const TIME_TO_PAY = 15 * 60_000;

/**
 * `more` is spread over the finished purchase. A `userId` in it also becomes the buyer of the
 * order, so that both name the same person.
 */
type Row = [commodityId: number, quantity: number, state: OrderState, days: number, more?: Partial<Purchase>];

/** One in every state, and enough of them for a second page. The newest comes first. */
const rows: Row[] = [
  [7014, 1, NotPaid, 0],
  [8102, 1, NotPaid, 0],
  [7018, 3, Paid, 1, { remark: '请尽量发近期生产的批次' }],
  [8101, 1, Paid, 2],
  [7031, 1, Delivered, 3],
  [7007, 1, Received, 12],
  [8002, 1, Finished, 30, { invitationCode: '20231' }],
  [7034, 4, Finished, 33],
  [7005, 2, Canceled, 41],
  [7023, 1, Refunded, 52, { remark: '七天无理由退货' }],
  [20162, 1, Finished, 60],
  [7038, 2, Finished, 75],
  [7017, 1, Finished, 90],
  [7014, 1, Paid, 1, { userId: 2001, remark: '送到护士站' }],
  [8103, 1, Finished, 120],
  [8102, 1, Paid, 3, { userId: 2001 }],
];

/** Chosen beside the package. */
const FURTHER = 8932;
const [patient] = people;

const examination = (commodity: Commodity, from: string): Purchase['exam'] => {
  const { id: hospitalId, address, hours, places } = examHospitalOf(undefined);
  // The hospital is closed on some days of the week.
  let examDate = from;
  // The time without a zone makes the date local, as getDay expects; a bare date would be read as
  // UTC and could give the neighbouring weekday. At least one weekday must have places, or the
  // loop would not end.
  while (!places[new Date(`${examDate}T00:00`).getDay()]) examDate = daysLater(examDate, 1);
  return {
    baseExamProjectList: itemsIn(itemsOfPackage(commodity)),
    customizedExamProjectList: [orderedItem(FURTHER)],
    examDate,
    AMOrPM: '上午',
    startTime: hours[0],
    endTime: hours[1],
    address: address!,
    hospitalId,
    person: {
      userName: patient.name,
      phone: '13800001001',
      idCard: identityNumber(patient),
      marriageFlag: true,
      getMethod: 1,
    },
    isConfirmed: true,
  };
};

/** Of the first patient, and some of the first doctor. */
export const sampleOrders = worldPart((world) =>
  rows.map(([commodityId, quantity, state, days, more], index): Purchase => {
    // The id must exist among the commodities, or the next line fails on undefined.
    const commodity: Commodity = commodities(world).find(({ id }) => id === commodityId)!;
    const { name, picture, type } = commodity;
    const { userId = 1001 } = more ?? {};
    // What is still to be paid was ordered minutes ago.
    const ordered = new Date(Date.now() - (days ? days * 86_400_000 : (index + 1) * 120_000));
    const time = ordered.toTimeString().slice(0, 8);
    // The search for an exam day starts 7 + index days after the order. The row with index 3,
    // ordered two days ago, gives daysAgo(-8), which is eight days ahead; the one with index 14,
    // ordered 120 days ago, gives a day 99 days back.
    const exam = type === ExamPackage ? examination(commodity, daysAgo(days - 7 - index)) : undefined;
    // The two unpaid rows were ordered two and four minutes ago, which leaves 13 and 11 minutes to
    // pay. Further down the list an unpaid row of today could start out expired: index 7 would be
    // 16 minutes old. The sum counts hundredths and includes the item chosen beside a package.
    const order = {
      id: 9101 + index,
      no: `${daysAgo(days).replaceAll('-', '')}${String(70_231 + index * 517)}`,
      type: type ? OrderType.HealthHouse : OrderType.Shop,
      subject: name,
      sum: costOf(commodity, quantity) + (exam ? costOfItems(world, String(FURTHER)) : 0),
      state,
      buyerId: userId,
      payUntil: ordered.getTime() + TIME_TO_PAY,
    };
    return { order, userId, createTime: `${daysAgo(days)} ${time}`, name, picture, type, exam, ...more };
  }),
);
