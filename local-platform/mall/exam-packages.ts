/*
 * Sells examination packages, from the list and the calendar to the order and the appointment that
 * comes of it. orderExamination checks the person, the hospital, the day and the items before it
 * buys; the purchase then keeps all that asAppointment shows later. Costs are reckoned in cents
 * and leave as yuan. Reading an appointment is not without effect: progressOf moves a paid one on.
 */
import { StoreCommodityCatalogueType } from '../../src/common-modules/mall/commodity-kinds';
import type { CommodityTexts } from '../../src/common-modules/mall/commodity-texts';
import type {
  ExamOrderDetail,
  MedicalExamPackageServerApis,
} from '../../src/common-modules/mall/modules/medical-exam-package/medical-exam-package.server';
import type { ExamOrderRequest } from '../../src/common-modules/mall/modules/order/order.server';
import type { Id } from '../../src/core/http/server-reply';
import { toCents } from '../../src/core/payment/money';
import { OrderState } from '../../src/core/payment/payment';
import { IdCardUtils } from '../../src/core/person/id-card-utils';
import { type Call, Refusal, answersFor, operation, pageOf } from '../framework/operation';
import type { World } from '../framework/world';
import { type Commodity, commodities, commodityOf } from './commodities';
import { checkDay, numberPool } from './exam-calendar';
import { examHospitalOf, examHospitals } from './exam-hospitals';
import { costOfItems, itemsBeside, itemsOfPackage, orderedItem } from './exam-items';
import { type Purchase, buy, purchaseOf, purchasesOf, shownState } from './purchases';
import { useVoucher } from './vouchers';

const answer = answersFor<MedicalExamPackageServerApis>();
const { ExamPackage } = StoreCommodityCatalogueType;

/** A package has one id as a commodity, and another by which it is ordered. */
const ORDERED = 10_000;

const importantNote = `<p><b>体检须知</b></p><ul>
  <li>体检前三天清淡饮食，不饮酒；前一晚十点后不再进食。</li>
  <li>高血压患者请照常服药，糖尿病患者请自备早餐和药物。</li>
  <li>请带好<b>身份证</b>，按预约时间到达。</li></ul>`;

/**
 * The description goes out as a JSON text, so that one field carries both the introduction and the
 * note with its HTML.
 */
function textsOf({ title, name }: Commodity): string {
  const introduction = `${title}。${name}由主任医师领衔制定，检查后七个工作日内出具报告。`;
  return JSON.stringify({ introduction, importantNote } satisfies CommodityTexts);
}

const asSummary = (commodity: Commodity) => {
  const { id, name, picture, finalPrice: price, sales: purchaseQuantity } = commodity;
  return { id, name, pic: picture, thumbnail: picture, price, purchaseQuantity, description: textsOf(commodity) };
};

const examPackages = (world: World) => commodities(world).filter(({ type }) => type === ExamPackage);

/** With its items, as an appointment begins with it. */
function toOrder(commodity: Commodity) {
  // The commodity's id is taken out of the summary and goes out as the ordering id alone: 8101
  // becomes 18101, and orderExamination takes the 10,000 off again.
  const { id, ...summary } = asSummary(commodity);
  return { ...summary, packageCommodityId: id + ORDERED, packages: itemsOfPackage(commodity) };
}

/** The one whose name has this word. */
export const packageFor = (world: World, word: string) =>
  toOrder(examPackages(world).find(({ name }) => name.includes(word))!);

/** What the mall's order operation makes of an appointment. */
export function orderExamination(call: Call, request: ExamOrderRequest) {
  const { packageId, appointmentTime, hospitalId, storeOrderDetailList, invitationCode, userMemberBenefitsId } =
    request;
  const { userName, phone, idCard, marriageFlag, getMethod } = request;
  const { name, picture, type } = commodityOf(call.world, Number(packageId) - ORDERED);
  if (!userName || !phone || !new IdCardUtils().isIdCard(idCard)) throw new Refusal('请填写正确的体检人信息');
  const hospital = examHospitalOf(hospitalId);
  // Nothing in this function waits, so no other order can take the place between this check and
  // buy.
  checkDay(call.world, hospital, appointmentTime);
  const ids = storeOrderDetailList.map(({ storeCommodityDetailId }) => storeCommodityDetailId).join(',');
  // Reckoned anew from the ids, so the price never depends on an amount in the request. An id that
  // is no longer sold is refused here, before a voucher is used.
  const price = costOfItems(call.world, ids);
  const voucher = userMemberBenefitsId ? useVoucher(call, userMemberBenefitsId, price) : undefined;
  // Type 1 fills the base list of the appointment and type 2 the customized one.
  const itemsOfType = (wanted: 1 | 2) =>
    storeOrderDetailList
      .filter(({ examProjectType }) => examProjectType === wanted)
      .map(({ storeCommodityDetailId }) => orderedItem(storeCommodityDetailId));
  // The voucher counts for no more than the price. With a price of 30000 cents, one of 500 yuan is
  // kept as 30000 and leaves a sum of 0; one of 100 yuan is kept as 10000 and leaves 20000.
  const placed = buy(call, {
    name,
    picture,
    type,
    invitationCode,
    voucher: voucher && Math.min(price, toCents(voucher.faceValue)),
    sum: Math.max(0, price - toCents(voucher?.faceValue)),
    exam: {
      baseExamProjectList: itemsOfType(1),
      customizedExamProjectList: itemsOfType(2),
      examDate: appointmentTime,
      AMOrPM: '上午',
      startTime: hospital.hours[0],
      endTime: hospital.hours[1],
      address: hospital.address!,
      hospitalId: hospital.id,
      person: { userName, phone, idCard, marriageFlag, getMethod },
    },
  });
  // The order's id exists only after buy, so the voucher can't be tied to it any earlier.
  if (voucher) voucher.orderId = placed.orderId;
  return placed;
}

/** The hospital reads of a paid appointment after the user has seen it, and before they look again. */
function progressOf(purchase: Purchase): OrderState {
  const state = shownState(purchase);
  // Only a paid appointment that nobody has looked at goes on to the lines below. Once confirmed,
  // it shows as Delivered; states other than Paid pass through unchanged.
  if (state !== OrderState.Paid || purchase.exam!.isConfirmed) {
    return state === OrderState.Paid ? OrderState.Delivered : state;
  }
  // This look still gives Paid, and the next gives Delivered. The list and the detail both count
  // as a look, so call this just once for an answer.
  purchase.exam!.isConfirmed = true;
  return state;
}

/**
 * The purchase must have an exam: the list filters for it, and the detail refuses an order without
 * one.
 */
function asAppointment(purchase: Purchase): ExamOrderDetail {
  const { order, name: packageName, exam, voucher = 0, invitationCode } = purchase;
  const { person, examDate, baseExamProjectList, customizedExamProjectList, address } = exam!;
  const { userName: name, ...about } = person;
  // getDay counts from Sunday as 0, which is why 日 comes first in the text of weekdays. The time
  // in the date makes it local midnight, as in numberPool.
  return {
    orderId: order.id,
    orderNo: order.no,
    state: progressOf(purchase),
    packageName,
    baseExamProjectList,
    customizedExamProjectList,
    payMoney: order.sum / 100,
    appointmentTime: examDate,
    week: `星期${'日一二三四五六'[new Date(`${examDate}T00:00`).getDay()]}`,
    address,
    name,
    ...about,
    faceValue: voucher / 100,
    invitationCode,
  };
}

/** Examinations in packages. What they cost stands among the commodities. */
export const examPackageOperations = [
  operation<{ pageNum: number; pageSize: number; asc?: 'price'; desc?: 'price' }>(
    'GET',
    'j',
    'storeCommodityDetail/findCommodityPackage',
    ({ asc, desc, ...page }, { world }) => {
      // asc gives 1 and desc -1. Neither, or both, gives 0, and the stable sort then leaves the
      // packages in their own order.
      const direction = Number(!!asc) - Number(!!desc);
      // examPackages filters into a new array, so sorting it doesn't reorder the commodities of
      // the world.
      const list = examPackages(world).sort((one, other) => direction * (one.finalPrice - other.finalPrice));
      return pageOf(list, page).map(asSummary);
    },
  ),

  operation<{ storeCommodityDetailId?: Id }>(
    'GET',
    'j',
    'storeCommodityDetail/getPersonalizedPackageItem',
    ({ storeCommodityDetailId }, { world }) => {
      // Takes the commodity's own id, 8101 and not 18101. Without one, the first package is shown.
      return toOrder(commodityOf(world, storeCommodityDetailId ?? examPackages(world)[0].id));
    },
  ),

  answer(
    'customizedExaminationItemList',
    'POST',
    'j',
    'storeCommodityDetail/customizedExaminationItemList',
    ({ selectedStoreCommodityDetails, hasRadiation }) => itemsBeside(selectedStoreCommodityDetails, hasRadiation === 0),
  ),

  operation<{ ids: string }>(
    'GET',
    'j',
    'storeCommodityDetail/getPriceByStoreCommodityDetailId',
    ({ ids }, { world }) => ({ totalPrice: costOfItems(world, ids) / 100 }),
  ),

  answer(
    'getAppointmentCalendar',
    'POST',
    'r',
    'vtqPhysicalExaminationNumberPool/getAppointmentCalendar',
    ({ hospitalId }, { world }) => {
      // Before the user has chosen a hospital there is no id, and the first one stands in.
      const hospital = examHospitalOf(hospitalId);
      // The detail comes from examHospitals, which leaves out the places and hours that the stored
      // hospital has.
      return {
        list: numberPool(world, hospital),
        hospitalDetail: examHospitals().find(({ id }) => id === hospital.id),
      };
    },
  ),

  answer('getHospitalInfo', 'PUT', 'r', 'orgInfo/getHospitalInfo', examHospitals),

  answer('myExamOrderList', 'POST', 'j', 'storeOrder/myExamOrderList', (_params, call) =>
    purchasesOf(call)
      .filter(({ exam }) => exam)
      .map(asAppointment),
  ),

  operation<{ orderId: Id }>('POST', 'j', 'storeOrder/examOrderDetail', ({ orderId }, call) => {
    const purchase = purchaseOf(call, orderId);
    // An order for something else is refused as if it didn't exist, since asAppointment can't do
    // without an exam.
    if (!purchase.exam) throw new Refusal('订单不存在');
    return { detail: asAppointment(purchase) };
  }),
];
