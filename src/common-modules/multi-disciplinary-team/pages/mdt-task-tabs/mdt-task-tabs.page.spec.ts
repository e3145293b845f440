/*
 * Runs the page of a doctor's consultations against server replies that each test sets by path. A
 * reply can be a plain object, a Subject that answers later, or a function that makes the answer
 * when it is asked. The tests follow a reply into its list, a tap on a consultation to the page it
 * opens, and the request for the doctors to either their list or a message.
 */
import { setStage } from '@core/testing/stage';
import { Subject } from 'rxjs';
import { MdtTaskTabsPage } from './mdt-task-tabs.page';

const listPath = 'mdtPatientInfo/myMdtGroupPatient';
const detailPath = 'mdtPatientDoctor/findPatientInfoDetail';

describe("a doctor's consultations", () => {
  it('keeps each list under its own name, whatever comes late', async () => {
    const replies: Record<string, Subject<object>> = { 1: new Subject(), 2: new Subject() };
    const reply = ({ type }: { type: string }) => replies[type];
    const stage = setStage(MdtTaskTabsPage, { params: { mdtGroupId: 8 }, replies: { [listPath]: reply } });
    // Not awaited, as the first list has no reply yet. A Subject keeps nothing for those who
    // subscribe later, so both requests must be waiting before next() is called below.
    void stage.enter();
    stage.page.choose('2');
    replies[2].next({ list: [{ patientInfoId: 2, patientName: '乙' }] });
    replies[1].next({ list: [{ patientInfoId: 1, patientName: '甲' }] });
    await stage.settle();
    expect(stage.text).toContain('乙');
    expect(stage.text).not.toContain('甲');
    const page = { pageNum: 1, pageSize: 999, mdtGroupId: 8 };
    expect(stage.sent(listPath)).toEqual([
      { ...page, type: '1' },
      { ...page, type: '2' },
    ]);
  });

  // '5' and 5 count as the same state. A state without a page of its own, such as '77', opens the
  // same page as '4'.
  it.each([
    ['5', 'inquiry-detail'],
    [5, 'inquiry-detail'],
    ['4', 'mdt-room-task-detail'],
    ['77', 'mdt-room-task-detail'],
  ])('opens a consultation in state %j', async (patientInfoState, address) => {
    const task = { patientInfoId: 1, patientName: '甲', patientInfoState, userRoleType: '2' };
    const stage = setStage(MdtTaskTabsPage, { replies: { [listPath]: { list: [task] } } });
    await stage.enter();
    await stage.tap('甲');
    const params = address === 'inquiry-detail' ? { roomInfo: task } : { patientInfoId: 1, userRoleType: '2' };
    expect(stage.opened).toEqual([[`multi-disciplinary-team/${address}`, params]]);
    expect(stage.text).toContain('还未设置会诊时间');
  });

  it('shows the doctors by their number alone, and says so where the server knows none', async () => {
    // Read again at each request, so the assignment further down changes the second reply. The
    // empty detail has no patientDoctorList, which ends in the message and opens nothing.
    let detail: object = {};
    const replies = { [listPath]: { list: [{ patientInfoId: 1, personNum: 3 }] }, [detailPath]: () => ({ detail }) };
    const stage = setStage(MdtTaskTabsPage, { replies });
    await stage.enter();
    const choice = new CustomEvent('ionChange', { detail: { value: '2' } });
    stage.element.querySelector('ion-segment')!.dispatchEvent(choice);
    await stage.settle();
    const showDoctors = async () => {
      stage.element.querySelector<HTMLElement>('ion-item ion-button')!.click();
      await stage.settle();
    };
    await showDoctors();
    expect([stage.opened, stage.told]).toEqual([[], ['找不到成员列表']]);
    detail = { patientDoctorList: [{ userId: 7 }] };
    await showDoctors();
    const params = { memberList: [{ userId: 7 }], patientInfoId: 1, roomInfo: detail };
    expect(stage.opened).toEqual([['multi-disciplinary-team/mdt-room-task-member-list', params]]);
  });
});
