/*
 * Renders the record of one consultation from two scripted replies, the case and its opinions, and
 * checks what the user is offered. The first test varies role and state and follows the mark for
 * changing an opinion into the editor. The second starts from a row that lacks the case and counts
 * the requests over two entries.
 */
import { setStage } from '@core/testing/stage';
import { InquiryDetailPage } from './inquiry-detail.page';

const detailPath = 'mdtPatientDoctor/findPatientInfoDetail';
const opinionsPath = 'mdtPatientTreatmentOpinion/getPatientOpinionList';

describe('the record of a consultation', () => {
  const room = { patientInfoId: 9, patientId: 5, patientName: '周建国', patientInfoState: '4', doctorRoleType: '0' };
  // The text comes in quotation marks and with \r\n inside. The card is expected to show it
  // without the marks and with two line breaks.
  const own = { content: '"停药\r\n复查"', opinionType: 1, canEdit: '1', doctorName: '甲' };
  const final = { content: '手术', opinionType: '2', canEdit: 1, doctorName: '乙' };
  const opinions = { opinionPercent: '1/3', opinionList: [final, own], jMessageGroupId: 70 };

  // The page is opened with the full case unless a second argument gives it something poorer, as a
  // list would.
  function enter(detail: object, roomInfo = detail) {
    const replies = { [detailPath]: { detail }, [opinionsPath]: opinions };
    return setStage(InquiryDetailPage, { params: { roomInfo }, replies });
  }

  it.each([
    ['a member', {}, ['点击填写会诊意见']],
    ['a secretary', { doctorRoleType: 1 }, ['点击填写会诊意见', '点击填写最终会诊意见']],
    ['a leader', { doctorRoleType: '2' }, ['点击填写会诊意见', '点击填写最终会诊意见']],
    ['anybody after the end', { doctorRoleType: '2', patientInfoState: '5' }, []],
  ])('lets %s write what is theirs to write', async (_title, change, expected) => {
    const stage = enter({ ...room, ...change });
    await stage.enter();
    const buttons = [...stage.element.querySelectorAll('ion-footer ion-button')].map((button) =>
      button.textContent!.trim(),
    );
    expect(buttons).toEqual(expected);
    // Only the user's own opinion can be changed, and never the final one.
    const marks = [...stage.element.querySelectorAll<HTMLElement>('[aria-label=修改意见]')];
    // After the end no card carries the mark, so the list is empty, and the optional click below
    // opens nothing.
    expect(marks.map((mark) => mark.closest('opinion-card')!.querySelector('mdt-text')!.textContent)).toEqual(
      expected.length ? ['停药\n\n复查'] : [],
    );
    marks[0]?.click();
    const editor = ['multi-disciplinary-team/input-advice', { roomInfo: { ...room, ...change } }];
    expect(stage.opened).toEqual(expected.length ? [editor] : []);
  });

  it('finds the case of a row that a list has passed, and each opinion once on the way back from the editor', async () => {
    // Without a patientId the row is not shown as the case; the name can only come from the loaded
    // detail.
    const stage = enter(room, { patientInfoId: 9, patientInfoState: '4' });
    await stage.enter();
    expect(stage.text).toContain('周建国');
    await stage.tap('点击填写会诊意见');
    // The editor gets the loaded case, not the row with which the page was opened.
    expect(stage.opened).toEqual([['multi-disciplinary-team/input-advice', { roomInfo: room }]]);
    await stage.leave();
    await stage.enter();
    // One request of each kind for each of the two entries.
    expect([detailPath, opinionsPath].map((path) => stage.sent(path).length)).toEqual([2, 2]);
  });
});
