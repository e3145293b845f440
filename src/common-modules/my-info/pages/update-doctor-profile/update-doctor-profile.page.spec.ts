/*
 * Checks that a saved profile text is sent with the doctor's id, and that the page outlasts the
 * request.
 */
import { setStage } from '@core/testing/stage';
import { Subject } from 'rxjs';
import { UpdateDoctorProfilePage } from './update-doctor-profile.page';

it('closes once the details have come that hold the new text', async () => {
  const user = { userId: 7, doctorId: 70, workExperience: '肾内科' };
  // Answers only at next(), which leaves a moment to see the text sent and the page still open.
  const details = new Subject<object>();
  const stage = setStage(UpdateDoctorProfilePage, { user, replies: { 'user/userDetailInfo': details } });
  await stage.enter();
  stage.page.profile.form.workExperience = '肾移植';
  await stage.tap('保存');
  expect(stage.sent('doctor/saveOrUpdateDoctor')).toEqual([{ id: 70, workExperience: '肾移植' }]);
  expect(stage.closedWith).toEqual([]);
  details.next({ ...user, workExperience: '肾移植' });
  await stage.settle();
  expect([stage.closedWith.length, stage.told]).toEqual([1, ['保存成功']]);
});
