import { setStage } from '@core/testing/stage';
import { CampusEntry, registrationContext } from '../../campuses';
import { OutpatientDepartmentsPage } from './outpatient-departments.page';

const department = (ksdm: string, ksmc: string, ejksmc: string) => ({ ksdm, ksmc, ejksdm: ejksmc, ejksmc });
const list = [
  department('12', '肾内科', '内科'),
  department('14', '泌尿外科', '外科'),
  department('13', '心血管内科', '内科'),
  department('12', '肾内科', '内科'),
];

function stageWith(entry: CampusEntry, data: unknown) {
  registrationContext.ENTRY = entry;
  return setStage(OutpatientDepartmentsPage, {
    replies: { 'internetHospitalInterface/accessInterface': data },
  });
}

describe('OutpatientDepartmentsPage', () => {
  it('groups the departments, and searches all of them each time', async () => {
    const stage = stageWith(CampusEntry.SameDay, { success: true, czdbksxxs: list });
    await stage.enter();
    const shown = () => [
      stage.page.showList.map(({ ejksmc }) => ejksmc),
      stage.page.selected?.departments.map(({ ksmc }) => ksmc),
    ];
    const all = [
      ['内科', '外科'],
      ['肾内科', '心血管内科'],
    ];
    expect(shown()).toEqual(all);
    stage.page.search('泌尿');
    expect(shown()).toEqual([['外科'], ['泌尿外科']]);
    stage.page.search('心血管');
    expect(shown()).toEqual([['内科'], ['心血管内科']]);
    stage.page.search('^肾');
    expect(stage.text).toContain('暂无数据哦');
    stage.page.search('');
    expect(shown()).toEqual(all);
  });

  it.each([
    [CampusEntry.SameDay, '点击重试'],
    [CampusEntry.Appointment, '暂无数据哦'],
  ])('never shows why the hospital refuses (%s)', async (entry, text) => {
    const stage = stageWith(entry, { success: false, message: 'ORA-00942' });
    await stage.enter();
    expect(stage.told).toEqual(['服务器出错啦~']);
    expect(stage.text).toContain(text);
  });

  it('shows the departments that only a second try has brought', async () => {
    const answers = [{ success: false }, { success: true, czdbksxxs: list }];
    const stage = stageWith(CampusEntry.SameDay, () => answers.shift());
    await stage.enter();
    await stage.tap('点击重试');
    expect(stage.text).toContain('肾内科');
  });
});
