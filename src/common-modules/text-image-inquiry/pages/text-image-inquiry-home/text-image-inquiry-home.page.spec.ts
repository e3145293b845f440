/*
 * Runs the doctor search page on a test stage with canned replies, and checks what it asks of the
 * server and what it shows. One helper builds the stage, queues the results with which the picker
 * dialogs close, and reads back the last search request. The cases cover the filters, an empty
 * list, a page that comes without data, and departments that come late.
 */
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { NEVER } from 'rxjs';
import { PickerResult } from '../../inquiry';
import { TextImageInquiryHomePage } from './text-image-inquiry-home.page';

/**
 * Ten rows, as many as the page asks for at once. For n = 0, `n && 25` gives 0, so 医生0 is the free
 * one; the others cost 25.
 */
const doctors = Array.from({ length: 10 }, (_, n) => ({ userId: n, name: `医生${n}`, consultationFee: n && 25 }));

const departments = { list: [{ id: 12, name: '肾内科' }] };

function open(found: unknown[] = doctors, departmentReply: unknown = departments) {
  const answers: unknown[] = [];
  const stage = setStage(TextImageInquiryHomePage, {
    replies: {
      'consultation/search': { list: found },
      'department/departmentList': departmentReply,
    },
    providers: [{ provide: ModalUtils, useValue: { openDialog: async () => answers.shift() } }],
  });
  const answer = async (filter: string, closedWith: unknown) => {
    // The result has to be queued before the tap, because openDialog takes it with shift() while
    // the tap is handled.
    answers.push(closedWith);
    await stage.tap(filter);
  };
  return { stage, answer, last: () => stage.sent('consultation/search').at(-1) };
}

describe('the search for a doctor', () => {
  it('narrows by what the pickers bring, widens again, and starts each time from the first page', async () => {
    const { stage, answer, last } = open();
    await stage.enter();
    expect(JSON.parse(JSON.stringify(last()))).toEqual({ keyword: '', pageNum: 1, pageSize: 10 });
    expect([stage.text.includes('医生0 接诊量 0'), stage.text.includes('图文问诊（免费）')]).toEqual([true, true]);
    await stage.page.doctors.more();
    expect(last()).toMatchObject({ pageNum: 2 });

    await answer('地区', { confirm: PickerResult.Confirm, item: { id: 7, name: '云岭省' } });
    expect(last()).toMatchObject({ areaId: 7, pageNum: 1 });
    // No dialog result is queued here: the tap hits the quick choice of the department, not a
    // picker.
    await stage.tap('肾内科');
    expect(last()).toMatchObject({ areaId: 7, departmentId: 12, pageNum: 1 });
    // A picker closed without a result changes nothing: no request goes out, and the filter still
    // shows the area's name.
    const before = stage.requests.length;
    await answer('云岭省', undefined);
    expect([stage.requests.length, stage.text.includes('云岭省')]).toEqual([before, true]);
    await answer('云岭省', PickerResult.Refuse);
    expect(last()).toMatchObject({ areaId: undefined, departmentId: 12 });
    expect(stage.text).toContain('地区 肾内科 职称 综合排序');
  });

  it('hides the quick choice of a department behind a keyword, and names what was not found', async () => {
    const { stage } = open([]);
    await stage.enter();
    expect(stage.text).toContain('没有找到相关数据');
    stage.page.searchFor('肝');
    await stage.settle();
    expect(stage.text).toContain('没有找到 " 肝 " 的相关数据');
    expect(stage.text).not.toContain('肾内科');
  });

  it('does not end at a page that comes without data', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // 10 rows, then a page of null, then 5 rows: the second more() must still ask the server,
    // which makes 15.
    const replies = [{ list: doctors }, null, { list: doctors.slice(0, 5) }];
    const stage = setStage(TextImageInquiryHomePage, { replies: { 'consultation/search': () => replies.shift() } });
    await stage.enter();
    await stage.page.doctors.more();
    await stage.page.doctors.more();
    expect(stage.page.doctors.rows).toHaveLength(15);
  });

  it('offers the departments also to a patient who had gone on before they came', async () => {
    // The first request never answers, so only a second one, made on the next entry, can bring
    // 肾内科.
    const replies = [NEVER, departments];
    const { stage } = open(doctors, () => replies.shift());
    await stage.enter();
    await stage.leave();
    await stage.enter();
    expect(stage.text).toContain('肾内科');
  });
});
