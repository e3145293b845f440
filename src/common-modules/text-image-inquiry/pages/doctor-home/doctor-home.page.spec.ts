import { setStage } from '@core/testing/stage';
import { DoctorHomePage } from './doctor-home.page';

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
