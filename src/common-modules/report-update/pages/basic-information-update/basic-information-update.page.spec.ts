/*
 * Runs the page on a stage with canned replies: the record loaded carries a flaw in a field that
 * the page does not show, and the save is tapped.
 */
import { setStage } from '@core/testing/stage';
import { HealthRecordGlobalProvider } from '@shared/health-record/health-record-global-provider';
import { ReportUpdateBasicInformationPage } from './basic-information-update.page';

it('saves what it shows, though a passport on file, for which it has no field, is too short', async () => {
  const stage = setStage(ReportUpdateBasicInformationPage, {
    params: { healthRecordUserId: 7 },
    replies: { 'healthApp/getRecMain': { name: '李芳', idCode: '330102195803120178', passport: 'E1' } },
    providers: [HealthRecordGlobalProvider],
  });
  await stage.enter();
  await stage.tap('保存');
  // A complaint about the passport would appear in the first list, and a blocked save would leave
  // the second one empty.
  expect([stage.told, stage.returnedTo]).toEqual([[], ['/report-update/report-update-home']]);
});
