/*
 * Drives the appointment page through a stage that enters it, taps its texts and records what was
 * sent, told and opened. Calendar and price answers are stubbed by path, and the hospital page
 * answers with a fixed choice. Where a test needs several calendar answers, they wait in an array
 * and each request shifts the next one off, so the order of entries and taps decides which answer
 * a step gets.
 */
import { RequestFailure } from '@core/http/server-reply';
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { OrderSourcePage } from './order-source.page';

describe('the appointment', () => {
  // Only the second item involves x-rays. The flags come once as text and once as a number, so
  // both forms are covered. The ids 11 and 12 are the ones that requests carry.
  const packages = [
    { categoryName: '一般检查', examinationList: [{ id: 1, storeCommodityDetailId: 11, hasRadiation: '0' }] },
    { categoryName: '影像检查', examinationList: [{ id: 2, storeCommodityDetailId: 12, hasRadiation: 1 }] },
  ];
  const packageDetail = { name: '基础体检套餐', packageCommodityId: 9, packages };
  const hospitalPage = 'mall/medical-exam-package/medical-exam-hospital';
  const calendarPath = 'vtqPhysicalExaminationNumberPool/getAppointmentCalendar';
  const pricePath = 'storeCommodityDetail/getPriceByStoreCommodityDetailId';
  const orderPage = 'mall/order/create-package-order';

  // Days go into the date as they are, without padding, so they need two digits: 11 gives
  // "2027-01-11".
  const calendarOf = (id: number, name: string, ...days: number[]) => ({
    code: 0,
    list: days.map((day) => ({ appointmentTime: `2027-01-${day}`, number: 3, startTime: '08:00', endTime: '10:30' })),
    hospitalDetail: { id, name, address: `${name}路` },
  });
  const central = calendarOf(601, '中心医院', 11, 12);
  const chinese = { hospitalId: 602, hospitalName: '中医医院', hospitalAddress: '文昌街' };

  beforeEach(() => {
    // Only `Date` is faked; real timers go on, so waiting in the stage still works. The day is 8
    // January 2027, before the days on offer.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 8, 9) });
    vi.spyOn(console, 'warn').mockReturnValue();
  });
  afterEach(() => void vi.useRealTimers());

  // The price is the length of the id text, which shows what was asked for: "11" costs 2, and
  // "11,8907" costs 7.
  const priceOf = ({ ids }: { ids: string }): unknown => ({ totalPrice: ids.length });

  // Without a `list` the dialog resolves to undefined, as if it had been closed without a choice.
  const open = (
    calendar: unknown,
    { params = {}, list, price = priceOf }: { params?: object; list?: object[]; price?: unknown } = {},
  ) =>
    setStage(OrderSourcePage, {
      params: { packageDetail, ...params },
      replies: { [calendarPath]: calendar, [pricePath]: price },
      answers: { [hospitalPage]: chinese },
      providers: [{ provide: ModalUtils, useValue: { openDialog: async () => list && { list } } }],
    });

  it('hands on what is on the screen: items without x-rays, those beside the package, their price, and the day', async () => {
    const added = { examinationProjectId: 7, storeCommodityDetailId: 8907 };
    const stage = open(central, { params: { hasRadiation: true }, list: [added] });
    await stage.enter();
    expect(stage.text).toMatch(/中心医院.*共1项检查项目.*价格 ¥2/);
    // No day is chosen yet, so this first tap only brings the message checked below and opens
    // nothing.
    await stage.tap('下一步');
    await stage.tap('12剩余3');
    await stage.tap('自选项目');
    expect(stage.text).toMatch(/已增加1项检查项目.*已选择 2027-01-12 星期二 08:00-10:30.*¥7/);
    await stage.tap('下一步');
    expect(stage.told).toEqual(['请选择预约日期']);
    // The hospital that the first answer offered is sent by its id from then on, together with the
    // added item.
    expect(stage.sent(calendarPath).at(-1)).toEqual({ hospitalId: 601, storeCommodityDetailIds: '11,8907' });
    // Refusing x-rays empties the second category but keeps it in place.
    const basePackages = [packages[0], { categoryName: '影像检查', examinationList: [] }];
    const orderHospital = { hospitalId: 601, hospitalName: '中心医院', hospitalAddress: '中心医院路' };
    expect(stage.opened).toEqual([
      [
        orderPage,
        {
          packageDetail,
          basePackages,
          customPackages: [added],
          orderDate: '2027-01-12',
          orderHospital,
          orderPrice: 7,
          orderForm: expect.objectContaining({ userName: '' }),
        },
      ],
    ]);
  });

  it('is made at a hospital that the server has named', async () => {
    // A hospital without an id does not count, and none was chosen before, so the check for the
    // hospital fails although the day is open.
    const stage = open({ ...central, hospitalDetail: {} });
    await stage.enter();
    await stage.tap('12剩余3');
    await stage.tap('下一步');
    expect([stage.told, stage.opened]).toEqual([['请选择体检地址'], []]);
  });

  it('takes no day along to another hospital, and none from a late answer of the former one', async () => {
    const late = new Subject();
    const answers = [central, late, calendarOf(602, '中医医院', 20)];
    const stage = open(() => answers.shift());
    await stage.enter();
    await stage.tap('12剩余3');
    // This entry sends the second request, which stays unanswered while the hospital is changed.
    await stage.enter();
    await stage.tap('中心医院');
    await stage.enter();
    // The former hospital answers last. Its day 12 must not replace day 20 of the new one.
    late.next(central);
    await stage.settle();
    expect(stage.text).toMatch(/中医医院.*20剩余3/);
    expect(stage.text).not.toContain('12剩余3');
    await stage.tap('下一步');
    expect([stage.told, stage.sent(calendarPath).at(-1)]).toEqual([
      ['请选择预约日期'],
      { hospitalId: 602, storeCommodityDetailIds: '11,12' },
    ]);
  });

  it.each([
    ['somebody else has taken it', calendarOf(601, '中心医院', 11), ['所选日期已约满，请重新选择']],
    ['the days cannot be loaded', throwError(() => new RequestFailure()), ['获取数据失败', '请选择预约日期']],
  ])('does not go on with a day when %s', async (_title, answer, told) => {
    const answers = [central, answer];
    const stage = open(() => answers.shift());
    await stage.enter();
    await stage.tap('12剩余3');
    // The dialog is closed without a choice, yet the calendar loads again and takes the second
    // answer. In the first case that lacks day 12. In the second it fails, so no calendar is there
    // and the user is asked for a day.
    await stage.tap('自选项目');
    await stage.tap('下一步');
    expect([stage.told, stage.opened]).toEqual([told, []]);
  });

  it.each<[string, unknown]>([
    ['获取套餐价格失败~', null],
    ['服务器出错啦~', throwError(() => new RequestFailure())],
  ])('says "%s" where there is no price', async (told, price) => {
    // The calendar loads normally here, so the one message told comes from the price.
    const stage = open(central, { price });
    await stage.enter();
    expect(stage.told).toEqual([told]);
    expect(stage.text).toMatch(/价格 重新计算/);
  });

  it('leads on where the month is over, and says so where a hospital has no day at all', async () => {
    // On the last day of January the only open day is in February, so the current month has none
    // to show.
    vi.setSystemTime(new Date(2027, 0, 31, 9));
    const february = { appointmentTime: '2027-02-28', number: 1 };
    const answers = [
      { ...central, list: [february] },
      { ...central, list: [] },
    ];
    const stage = open(() => answers.shift());
    await stage.enter();
    expect(stage.text).toContain('本月没有可预约的日期');
    await stage.tap('查看2月');
    expect(stage.text).toMatch(/2027年2月.*28剩余1/);
    // The second entry takes the empty list: with no day in any month there is nothing to lead on
    // to.
    await stage.enter();
    expect(stage.text).toContain('近期已约满，请选择其他体检地址');
  });
});
