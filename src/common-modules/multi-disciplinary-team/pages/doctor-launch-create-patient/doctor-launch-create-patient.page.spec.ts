/*
 * Follows a doctor who opens an account for a patient, from the missing entries to the page that
 * comes next. The second case has the server refuse the phone number.
 */
import { setStage } from '@core/testing/stage';
import { DoctorLaunchCreatePatientPage } from './doctor-launch-create-patient.page';

describe('an account for a new patient', () => {
  const path = 'mdtPatientInfo/createPatientUserByDoctor';

  it('is opened once, however often the button is tapped, and leads to the record', async () => {
    const stage = setStage(DoctorLaunchCreatePatientPage, { replies: { [path]: { success: true, userId: 9 } } });
    await stage.page.next_step();
    stage.page.submitData.patientName = '李梅';
    await stage.page.next_step();
    stage.page.submitData.patientPhone = '13900000001';
    // Not awaited, because the next tap has to come while this call is still running.
    const first = stage.page.next_step();
    // The toast appears after the reply, so the tap below falls into the pause for reading.
    await vi.waitUntil(() => stage.told.includes('创建成功'));
    await stage.page.next_step();
    await first;
    expect(stage.told).toEqual(['请填写患者姓名', '请填写患者手机号', '创建成功']);
    // Four calls of `next_step` lead to one request: two lacked an entry, and the last came during
    // the pause.
    expect(stage.sent(path)).toEqual([{ patientName: '李梅', patientPhone: '13900000001', patientPassword: '' }]);
    expect(stage.opened).toMatchObject([[expect.any(String), { MDTLaunchSubmitData: { type: '1', userId: 9 } }]]);
  });

  it('may be refused', async () => {
    const stage = setStage(DoctorLaunchCreatePatientPage, {
      replies: { [path]: { success: false, msg: '该手机号已注册' } },
    });
    Object.assign(stage.page.submitData, { patientName: '李梅', patientPhone: '13900000001' });
    await stage.page.next_step();
    // A refusal shows the server's own words and opens no further page.
    expect([stage.told, stage.opened]).toEqual([['该手机号已注册'], []]);
  });
});
