/*
 * Plays the page against canned replies and checks which requests go out, what the user is told
 * and what the page is closed with. stageWith sets the page up for order 7 with a complete form,
 * into which a test puts the one value it is about. The save reply hands out id 9, while the reply
 * to the binding can be swapped for a failure or one that is held back. Ids of the records sent
 * gather in savedIds, which starts empty before each test.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { AppEvents } from '@core/events/app-events';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { UpdatePatientComponent } from '../../components/update-patient/update-patient.component';
import type { PatientFamily } from '../../video-order';
import { UpdatePatientPage } from './update-patient.page';

const saving = 'hmPatientFamily/saveHmPatientFamily';
const binding = 'hmPhoneVideoOrderMain/updatePVOrderMainPatient';
const idCard = '330102201506010026';
const person: PatientFamily = {
  name: '周小雨',
  oneSelf: 2,
  idCard,
  sex: 2,
  birthday: '2015-06-01',
  age: 9,
  phone: '13800001001',
};

describe('UpdatePatientPage', () => {
  /** As the records had them when they were sent; missing for a new person. */
  let savedIds: unknown[];
  beforeEach(() => void (savedIds = []));

  async function stageWith(changes: PatientFamily, bind: () => unknown = () => ({})) {
    // Takes the id out at the moment of the call. The page writes an id into the form later, so a
    // kept record could show 9 for the first save too.
    const save = ({ id }: PatientFamily) => {
      savedIds.push(id);
      return { data: { id: 9 } };
    };
    const replies = { [saving]: save, [binding]: bind };
    const stage = setStage(UpdatePatientPage, { params: { orderMainId: 7 }, replies });
    await stage.settle();
    // Comes after settling, when the blank form is in place; changes stand last and so win over
    // person.
    Object.assign(stage.page.patient.form, person, changes);
    return stage;
  }

  it('adds nobody twice when only the order has refused the person', async () => {
    // Used up in order: the first binding fails, the second goes through.
    const answers = [throwError(() => new RequestFailure({ httpCode: 500, msg: '请稍后再试' })), {}];
    const stage = await stageWith({}, () => answers.shift());
    await stage.tap('提交');
    expect(stage.closedWith).toEqual([]);
    await stage.tap('提交');
    // The first record went out without an id. The second carries the 9 from the first answer,
    // although the order had refused the person.
    expect(savedIds).toEqual([undefined, 9]);
    expect(stage.sent(binding)).toEqual(Array(2).fill({ id: 7, patientFamilyId: 9 }));
    expect(stage.closedWith).toEqual(['周小雨']);
  });

  it('tells the questionnaire whom the order is for, also after a step back in the middle of the save', async () => {
    // Stays unanswered until next is called, so the page can be destroyed between the save and the
    // end of the binding.
    const bound = new Subject<object>();
    const stage = await stageWith({}, () => bound);
    const told = vi.fn();
    TestBed.inject(AppEvents).subscribe('videoOrder:update', told);
    await stage.tap('提交');
    stage.fixture.destroy();
    expect(told).not.toHaveBeenCalled();
    bound.next({});
    // The event still goes out once, but a page that has gone is not closed a second time.
    expect([told.mock.calls.length, stage.closedWith]).toEqual([1, []]);
  });

  it('takes the age of a baby as it is written', async () => {
    const stage = await stageWith({ age: '7个月' });
    await stage.tap('提交');
    expect(savedIds).toHaveLength(1);
  });

  // Each row breaks one rule. In the first, the check digit is wrong: the weighted sum of the
  // first 17 digits is 149, which leaves 6 when divided by 11 and calls for a final 6, not 0.
  it.each<[string, PatientFamily]>([
    ['请输入正确的身份证号', { idCard: '330102201506010020' }],
    ['请选择性别', { sex: 0 }],
    ['请填写年龄', { age: '0' }],
  ])('saves nothing: %s', async (message, changes) => {
    const stage = await stageWith(changes);
    await stage.tap('提交');
    expect([stage.told, savedIds]).toEqual([[message], []]);
  });

  // The day before the tenth birthday still counts as 9. Sex 2 follows from the 17th digit, an
  // even 2.
  it.each([
    ['2025-05-31', 9],
    ['2025-06-01', 10],
  ])('reads from the identity number how old somebody is on %s', async (today, age) => {
    // Fakes Date alone, so real timers go on working while the stage settles. A time without a
    // zone is local, which keeps the day the same wherever the test runs.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${today}T08:00`) });
    const stage = await stageWith({ birthday: '', sex: 0, age: '' });
    const form = stage.fixture.debugElement.query(By.directive(UpdatePatientComponent));
    (form.componentInstance as UpdatePatientComponent).checkIdCrd();
    vi.useRealTimers();
    expect(stage.page.patient.form).toMatchObject({ birthday: '2015-06-01', sex: 2, age });
  });
});
