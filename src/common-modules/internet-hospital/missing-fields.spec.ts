import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { setStage } from '@core/testing/stage';
import { CampusEntry, registrationContext } from './campuses';
import { GeneralOutpatientSourcePage } from './pages/general-outpatient-source/general-outpatient-source.page';
import { OutpatientDepartmentsPage } from './pages/outpatient-departments/outpatient-departments.page';
import { OutpatientDoctorsPage } from './pages/outpatient-doctors/outpatient-doctors.page';
import { PreRegistrationListPage } from './pages/pre-registration-list/pre-registration-list.page';
import { PrescriptionDetailPage } from './pages/prescription-detail/prescription-detail.page';
import { QueryReportDetailPage } from './pages/query-report-detail/query-report-detail.page';
import { QueryReportPage } from './pages/query-report/query-report.page';
import { RegistrationListPage } from './pages/registration-list/registration-list.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);

const visit = { yqdm: '01', ksmc: '肾内科', ysmc: '林若溪', bxh: 'B1', zje: 18 };
const drug = { jlzt: 0, kfksmc: '肾内科', kfysmc: '林若溪', kfsj: '2024-03-05', shzt: '已审核', je: 9, xmsl: 1 };
const dose = { ypbz: 1, ypjl: 5, jldw: 'mg', yfmc: '口服', yyts: 7, fyzt: 0 };

/** The page, the list that it shows, and a sound record of it with the words by which the user knows it. */
const lists: [Type<unknown>, (records: object[]) => object, object, string][] = [
  [
    OutpatientDepartmentsPage,
    (czdbksxxs) => ({ czdbksxxs }),
    { ksdm: 12, ksmc: '肾内科', ejksdm: 1, ejksmc: '内科' },
    '肾内科',
  ],
  [
    OutpatientDoctorsPage,
    (dbyss) => ({ dbyss }),
    { ysdm: 1, ysmc: '林若溪', yszc: '主任医师', ksmc: '肾内科', faceUrl: '', zje: 50 },
    '林若溪',
  ],
  [
    GeneralOutpatientSourcePage,
    (dbkshy) => ({ dbkshy }),
    { pbxh: 1, zzlxid: 1, zzlxmc: '下午1', zje: 18, kghys: 2 },
    '13:00-14:00',
  ],
  [
    PreRegistrationListPage,
    (mzyyxxs) => ({ mzyyxxs }),
    { ...visit, yyxh: 1, ghrq: '20240306', yysjd: '下午1', yyzt: 0, zfzt: 0 },
    '林若溪',
  ],
  [
    RegistrationListPage,
    (mzjzjls) => ({ mzjzjls }),
    { ...visit, ghxh: 1, jzrq: '20240304', jzsjd: '下午1', jzbz: 3, jsbz: 1 },
    '林若溪',
  ],
  [
    QueryReportPage,
    (lisList) => ({ lis: { lisList } }),
    { bgdh: 1, bglbdm: 'A', bglbmc: '肾功能', bgfbsj: '2024-03-01' },
    '肾功能',
  ],
  [
    QueryReportDetailPage,
    (lisResults) => ({ lisResults }),
    { jyzbxmmc: '肌酐', jyjg: '88', jgdw: 'μmol/L', jgckz: '41-97' },
    '肌酐',
  ],
  [
    PrescriptionDetailPage,
    (cfs) => ({ cfs }),
    { ...drug, ...dose, cfmc: '西药', cfxh: 1, xmmc: '阿司匹林' },
    '阿司匹林',
  ],
];

beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 5, 12), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

it.each(lists)(
  '%o shows a sound record beside one of which the hospital leaves a field out',
  async (page, reply, record, words) => {
    Object.assign(registrationContext, { ENTRY: CampusEntry.SameDay, HOSPITAL: 'M' });
    for (const field of Object.keys(record)) {
      const other = Object.entries(record).map(([key, value]) => [key, typeof value === 'number' ? value + 1 : value]);
      const answer = { success: true, ...reply([{ ...Object.fromEntries(other), [field]: null }, record]) };
      const stage = setStage(page, {
        params: { ksdm: 12, ksmc: '', hzxm: '', ghxh: 1, bgdh: 1, bglbdm: 'A', type: 'lis' },
        replies: {
          'internetHospitalInterface/accessInterface': (body: object) =>
            'encodeString' in body ? encipher(answer) : answer,
          'recMedicalCardholder/read/list': encipher([{ id: 7, name: '周建国', patientId: 'P1' }]),
        },
      });
      await stage.enter();
      if (stage.page instanceof OutpatientDepartmentsPage) stage.page.search(words);
      expect(stage.text, `without ${field}`).toContain(words);
      expect(stage.told, `without ${field}`).toEqual([]);
      TestBed.resetTestingModule();
    }
  },
);
