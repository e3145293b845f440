/*
 * Drives the page on a test stage whose replies are scripted: one Subject for each list type lets
 * the test decide when, and in which order, the answers arrive. The first case is one long visit,
 * with a late reply, a folded community and a second entry, so each step builds on the state left
 * by the step before. The second calls itemSelected directly and looks at the alert or at the page
 * that was opened.
 */
import { AlertUtils } from '@core/overlays/alert-utils';
import { setStage } from '@core/testing/stage';
import { Subject } from 'rxjs';
import type { MdtPatient, MdtPatientQuery } from '../../mdt-launch';
import { DoctorLaunchPage } from './doctor-launch.page';

describe('choosing the patient', () => {
  const path = 'mdtPatientInfo/findPatientListForMdt';
  const zhou: MdtPatient = { userId: 1, name: '周建国', healthRecordOpen: '1', expertCircleName: '肾友之家' };
  const wu: MdtPatient = { userId: 2, name: '吴秀兰', healthRecordOpen: 0, expertCircleName: '移植随访圈' };

  it('shows the list that was asked for last, whichever reply comes last', async () => {
    const requests: Record<string, Subject<MdtPatient[]>> = {};
    // Any page after the first is empty, which ends the reading of rows. A first page gets a new
    // Subject, which takes the place of an earlier one of the same type.
    const reply = ({ type, pageNum }: MdtPatientQuery) => (pageNum > 1 ? [] : (requests[type] = new Subject()));
    const stage = setStage(DoctorLaunchPage, { replies: { [path]: reply } });
    await stage.enter();
    stage.page.filter.type = '01';
    stage.page.segmentChanged();
    requests['01'].next([zhou, wu, { ...zhou, userId: 3, name: '李伟' }]);
    // Type '02' was asked for on entering, before the switch to '01', so this reply belongs to a
    // list that is no longer wanted.
    requests['02'].next([{ userId: 4, name: '韩雪' }]);
    await stage.settle();
    expect(stage.text).toMatch(/肾友之家.*周建国.*李伟.*移植随访圈.*\[未公开\] 吴秀兰/);
    expect(stage.text).not.toContain('韩雪');

    await stage.tap('肾友之家');
    expect(stage.text).not.toContain('周建国');
    // On the way back from a patient who has just been created.
    await stage.enter();
    // Entering again has put a new Subject under '01'. The community folded by the tap stays
    // folded, while 李梅, who has no community, lands under the empty title, which is unfolded.
    requests['01'].next([zhou, wu, { userId: 5, name: '李梅' }]);
    await stage.settle();
    expect(stage.text).toMatch(/吴秀兰.*李梅/);
    expect(stage.text).not.toContain('周建国');
  });

  it('begins with the record of a patient who has opened it, and with no other', async () => {
    const showAlert = vi.fn();
    const providers = [{ provide: AlertUtils, useValue: { showAlert } }];
    const { page, opened } = setStage(DoctorLaunchPage, { providers });
    await page.itemSelected(wu);
    expect(showAlert.mock.lastCall![0].header).toMatch(/^吴秀兰尚未公开健康档案/);
    expect(opened).toEqual([]);
    await page.itemSelected(zhou);
    const healthRecordPageState = { healthRecordUserId: 1, viewerRoleType: 'doctor', permissionReportIndex: 2 };
    const MDTLaunchSubmitData = { type: '0', userId: 1, chiefComplaint: '' };
    expect(opened[0][1]).toEqual({ healthRecordPageState, MDTLaunchSubmitData });
  });
});
