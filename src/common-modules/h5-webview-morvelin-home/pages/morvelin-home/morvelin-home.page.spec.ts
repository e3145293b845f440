/*
 * Two things are pinned down: which page each tile opens, and that a slow diagnosis does not hold
 * back the warning that comes with the indicators.
 */
import { UserRoleType } from '@core/login/user-detail-info';
import { setStage } from '@core/testing/stage';
import { ownRecordOf, showHome } from '@shared/home/testing/show-home';
import { Subject } from 'rxjs';
import { MorvelinServerApis } from '../../morvelin.server';
import { MorvelinHomePage } from './morvelin-home.page';

// The same list is expected for each role, so a tile that depended on the role would fail here.
it.each(Object.values(UserRoleType))(
  'The tiles of the transplant patients’ home, for the role "%s"',
  async (roleType) => {
    const home = showHome(MorvelinHomePage, { user: { userId: 7, roleType }, providers: [MorvelinServerApis] });
    expect(await home.tapAll()).toEqual([
      ['我的档案', 'health-record', ownRecordOf(7)],
      ['档案解读', 'report-analyser'],
      ['健康咨询', 'group'],
      ['智慧医典', 'pelkin-bot'],
      ['提醒方案', 'health-assistant'],
      ['指标检测', 'health-assistant/indicator-detection-list'],
      ['用药提醒', 'health-assistant/remind-medicine-list'],
      ['智能导诊', 'question-answer-three/question-answer-three-home'],
    ]);
  },
);

it('shows the indicators while the diagnosis is still on its way', async () => {
  const indicators = new Subject();
  // The second subject never emits, which keeps the diagnosis pending for the whole test.
  const replies = {
    'healthApp/healthRecordsIndexPage': indicators,
    'diagnosis/read/diagnosisByLeboratory': new Subject(),
  };
  const stage = setStage(MorvelinHomePage, { replies, providers: [MorvelinServerApis] });
  await stage.enter();
  // Emitted only after the entry, since a Subject keeps nothing for those who subscribe later.
  indicators.next({ warning: '肌酐升高，请复查' });
  await stage.settle();
  expect(stage.told).toEqual(['肌酐升高，请复查']);
});
