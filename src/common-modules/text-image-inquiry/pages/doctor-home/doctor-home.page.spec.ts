/*
 * Checks how the doctor page shortens an introduction and how it keeps the follow button right
 * when an older reply arrives late.
 */
import { setStage } from '@core/testing/stage';
import { Subject, of } from 'rxjs';
import { DoctorHomePage } from './doctor-home.page';

/**
 * Exactly as long as the page shows unshortened; one more character, as in the second case, brings
 * the ellipsis.
 */
const beginning = '专'.repeat(50);

it.each([
  ['a short introduction whole', beginning, [`${beginning} 图文问诊`]],
  ['a long one as far as the reader wants it', `${beginning}家`, [`${beginning}...... 更多`, `${beginning}家 收起`]],
])('shows %s', async (_title, introduce, [atFirst, whole]) => {
  const doctorInfo = { userId: 7, name: '林若溪', consultationCircleId: 9, introduce };
  const stage = setStage(DoctorHomePage, {
    params: { userId: 7 },
    replies: { 'consultation/doctorPage': { doctorInfo } },
  });
  await stage.enter();
  expect(stage.text).toContain(atFirst);
  if (!whole) return;
  await stage.tap('更多');
  expect(stage.text).toContain(whole);
});

it('keeps a doctor followed when a reload from before tells otherwise', async () => {
  const page = (followFlag: boolean) => ({
    doctorInfo: { userId: 7, name: '林若溪', consultationCircleId: 9, followFlag },
  });
  // Stays open until the test emits, so this reload begins before the tap on follow and ends after
  // it.
  const late = new Subject();
  // Taken from the front, one per request: the first entry, the second entry, then any further
  // load.
  const replies = [of(page(false)), late, of(page(true))];
  const request = () => of({ httpCode: 200, code: 200 });
  const stage = setStage(DoctorHomePage, {
    params: { userId: 7 },
    replies: { 'consultation/doctorPage': () => replies.shift() },
  });
  await stage.enter();
  vi.spyOn(stage.page.server, 'followDoctor').mockImplementation(request);
  await stage.enter();
  await stage.tap('关注');
  // This reply still says "not followed", and the button must offer unfollowing all the same.
  late.next(page(false));
  await stage.settle();
  expect(stage.text).toContain('取消关注');
});
