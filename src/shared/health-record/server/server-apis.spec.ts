/*
 * Checks that the record's server classes turn their method calls into the expected HTTP method,
 * server, path and parameters, without a network. A stub takes the place of `HttpClientZelkorin`,
 * notes each request description in a shared array and answers with one fixed reply. Each table
 * row pairs a call with the request it should cause; the test body empties the array, subscribes
 * to the call and compares the first noted request with the row. What the methods make of the
 * reply is run but not compared.
 */
import { TestBed } from '@angular/core/testing';
import { settings } from '@core/environment/settings';
import type { ServerKey } from '@core/environment/settings.type';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import type { RequestDescription } from '@core/http/server-reply';
import { type Observable, of } from 'rxjs';
import { ConcernModuleApis } from './concern-module.server';
import { FenwikServer } from './fenwik.server';
import { HealthRecordServerApis } from './health-record.server';
import { HospitalListServerApis, OperationProvider } from './hospital-list.server';
import { MedicalHistoryServerApis } from './medical-history.server';
import { ReadReportApis } from './read-report.server';
import { ReportProvider } from './report.server';
import { TreatmentServerApis } from './treatment.server';

describe('the record’s requests', () => {
  // The stub and the test body share this very array, so it has to be emptied in place and not
  // replaced.
  const requests: RequestDescription[] = [];
  // One reply body serves all rows. It names the fields that mapping methods read, such as
  // `reportList` for the home page's templates and `concernTypeModule` for a module's detail, and
  // leaves them empty because the rows compare requests only.
  const data = { reportList: [], list: [], concernTypeModule: {} };
  const client = {
    request: (request: RequestDescription) => {
      requests.push(request);
      // `of` emits during the subscription itself, so the test body can look at the noted request
      // straight away, without waiting.
      return of({ httpCode: 200, data });
    },
  };
  // Runs inside a row's call, so the module is configured while that test runs and not while the
  // table is built. TestBed refuses a new configuration once something has been injected, which is
  // why a row asks for one instance only. The type admits classes that can be built without
  // constructor arguments.
  const api = <T>(type: new () => T) =>
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: client }] }).inject(type);

  // These shorthands are functions, so the instance is made only when a row's call runs.
  const record = () => api(HealthRecordServerApis);
  const report = () => api(ReportProvider);
  const history = () => api(MedicalHistoryServerApis);
  const treatment = () => api(TreatmentServerApis);
  // The time and offset are there to be cut off: '2020-01-02T08:00:00+08:00' must go out as
  // '2020-01-02'. The end date is left out on purpose of the row that uses this, which expects it
  // as an empty string.
  const dates = { startDateStr: '2020-01-02T08:00:00+08:00', newPatientUserId: 7 };
  // The page that the hospital and drug queries send when the caller names none. The row for page
  // 2 spreads this first and then sets `pageNum`, giving page 2 with a size of 30.
  const paging = { pageNum: 1, pageSize: 30 };

  // A row holds the call, the HTTP method, the server's key, the path and the parameters as they
  // look after JSON. The call is wrapped in a function so that nothing is sent while the table is
  // built. An optional argument that the call omits is missing from the expected object too,
  // unless the method fills in a default, as `getNewReportTree()` does with `reportType: 1`.
  it.each<[() => Observable<unknown>, string, ServerKey, string, object]>([
    [() => record().getBasicUserInfo(7), 'POST', 'k', 'healthRecords/getUserInfo', { healthRecordUserId: 7 }],
    [
      () => record().getHomePageExamTemplateList(7),
      'POST',
      'k',
      'recExamDetail/getExamDetailGroupByReport',
      { healthRecordUserId: 7, type: 0 },
    ],
    [() => record().getRadarChartDetail(7), 'PUT', 'k', 'healthApp/healthRecordsIndexPage', { userId: 7 }],
    [() => record().getRecMainDetail(7), 'PUT', 'k', 'healthApp/getRecMain', { userId: 7 }],
    [
      () => record().editUserInfo({ userId: 7, name: '周' }),
      'PUT',
      'k',
      'recMain/editUserInfo',
      { userId: 7, name: '周' },
    ],
    [() => record().getMemoName(7), 'PUT', 'h', 'userMemoName/getMemoName', { patientId: 7 }],
    [() => report().getNewReportTree(), 'POST', 'k', 'basReport/getNewReportTree', { reportType: 1, type: 1 }],
    [
      () => report().getBasIndexListByReport('3,4'),
      'PUT',
      'k',
      'healthApp/getBasIndexListByReport',
      { reportIds: '3,4', type: 1 },
    ],
    [() => report().saveExam({ a: 1 }), 'PUT', 'k', 'healthApp/saveExam', { a: 1 }],
    [() => report().updateExam({ examMainId: 1 }), 'POST', 'k', 'recExam/updateExam', { examMainId: 1 }],
    [
      () => report().checkIndexAnomaly(7, 'd', []),
      'PUT',
      'k',
      'healthApp/checkIndexAnomaly',
      { patientUserId: 7, checkDate: 'd', indexList: [] },
    ],
    [
      () => report().checkDorvitsaIndexAnomaly({ gender: '1' }, 'd', []),
      'PUT',
      'k',
      'healthApp/checkIndexAnomaly',
      { gender: '1', checkDate: 'd', indexList: [] },
    ],
    [
      () => report().feedBackProblemOcr(7, 'u'),
      'PUT',
      'k',
      'healthApp/saveReportEntry',
      { userId: 7, reportImageUrl: 'u' },
    ],
    [() => report().searchReport('肌酐'), 'PUT', 'k', 'basIndex/getReportByIndexName', { indexName: '肌酐' }],
    [
      () => report().getHospitalListForIndexStandard(),
      'PUT',
      'q',
      'medHospital/read/list',
      { hospitalName: '', ...paging },
    ],
    [() => report().getOcrDataFromPicPath('p'), 'PUT', 'k', 'healthApp/ocrListForAppNew', { path: 'p' }],
    [() => report().confirmSaveOcrToHealth(5), 'POST', 'b', 'ocrAPPReport/confirmSaveOcrToHealth', { ocrId: 5 }],
    [
      () => api(OperationProvider).getHospitalList(),
      'PUT',
      'e',
      'hospital/getHospitalByName',
      { hospitalName: '', ...paging },
    ],
    [() => history().getOperationList(7), 'PUT', 'k', 'recOperation/read/list', { healthRecordUserId: 7 }],
    [() => history().getOperationDetail(1), 'PUT', 'k', 'recOperation/read/detail', { id: 1 }],
    [
      () => history().updateOperation({ newPatientUserId: 7, operationDateStr: '2020-01-02 08:00' }),
      'POST',
      'k',
      'recOperation',
      { newPatientUserId: 7, operationDateStr: '2020-01-02' },
    ],
    [() => history().deleteOperation(1, 7), 'POST', 'k', 'recOperation/delete', { id: 1, newPatientUserId: 7 }],
    [() => history().getDiseaseHistoryList(7), 'PUT', 'k', 'recHistory/read/list', { healthRecordUserId: 7 }],
    [() => history().getDiseaseHistoryDetail(1), 'PUT', 'k', 'recHistory/read/detail', { id: 1 }],
    [
      () => history().updateDiseaseHistory(dates),
      'POST',
      'k',
      'recHistory',
      { ...dates, startDateStr: '2020-01-02', endDateStr: '' },
    ],
    [() => history().deleteDiseaseHistory(1, 7), 'POST', 'k', 'recHistory/delete', { id: 1, newPatientUserId: 7 }],
    [() => history().getFamilyDiseaseHistoryList(7), 'PUT', 'k', 'recFamily/read/list', { healthRecordUserId: 7 }],
    [() => history().getFamilyDiseaseHistoryDetail(1), 'PUT', 'k', 'recFamily/read/detail', { id: 1 }],
    [
      () => history().updateFamilyDiseaseHistory({ newPatientUserId: 7, examDateStr: '2020-01-02 08:00' }),
      'POST',
      'k',
      'recFamily',
      { newPatientUserId: 7, examDateStr: '2020-01-02' },
    ],
    [() => history().deleteFamilyDiseaseHistory(1, 7), 'POST', 'k', 'recFamily/delete', { id: 1, newPatientUserId: 7 }],
    [() => treatment().getTreatmentList(7), 'PUT', 'k', 'recTreatment/read/list', { healthRecordUserId: 7 }],
    [() => treatment().getTreatmentDetail(1), 'PUT', 'k', 'recTreatment/read/detail', { id: 1 }],
    [
      () => treatment().updateTreatment({ id: 1, newPatientUserId: 7 }),
      'POST',
      'k',
      'recTreatment',
      { id: 1, newPatientUserId: 7 },
    ],
    [() => treatment().deleteTreatment(1, 7), 'POST', 'k', 'recTreatment/delete', { id: 1, newPatientUserId: 7 }],
    [() => treatment().getDrugByParam('他'), 'POST', 'k', 'basDrug/getByParam', { name: '他' }],
    [
      () => treatment().getRecTreatmentList(7),
      'POST',
      'k',
      'healthRecords/getRecTreatmentList',
      { healthRecordUserId: 7 },
    ],
    [() => treatment().getImmunosuppressant(), 'PUT', 'k', 'basDict/read/immunosuppressant', {}],
    [
      () => treatment().findDrugByImmunosuppressant({ dictValue: '2' }),
      'POST',
      'k',
      'basDrug/findDrugByImmunosuppressant',
      { name: '', dictValue: '2', ...paging },
    ],
    [
      () => api(ConcernModuleApis).getModuleList(7),
      'PUT',
      'k',
      'concernTypeModule/read/list',
      { healthRecordUserId: 7 },
    ],
    [
      () => api(ConcernModuleApis).getModuleDetail(7, 2),
      'POST',
      'k',
      'concernTypeModuleElement/concernTypeModuleElementPage',
      { healthRecordUserId: 7, concernTypeModuleId: 2 },
    ],
    [
      () => api(HospitalListServerApis).getHospitalListForOperation(),
      'PUT',
      'e',
      'hospital/getHospitalByName',
      { hospitalName: '', ...paging },
    ],
    [
      () => api(HospitalListServerApis).getHospitalListForReport({ pageNum: 2 }),
      'PUT',
      'q',
      'medHospital/read/list',
      { hospitalName: '', ...paging, pageNum: 2 },
    ],
    [
      () => api(ReadReportApis).appOCRRecentBatch({ type: 2 }),
      'POST',
      'b',
      'ocrAPPReport/appOCRRecentBatch',
      { type: 2 },
    ],
    [
      () => api(FenwikServer).bindingOrganInfo('A1', 7),
      'PUT',
      'k',
      'organ/bindingOrganInfo',
      { organId: 'A1', patientUserId: 7 },
    ],
    [() => api(FenwikServer).infuseInfo(7), 'PUT', 'k', 'organ/infuseInfo', { patientUserId: 7 }],
    [() => api(FenwikServer).organInfo(7), 'PUT', 'k', 'organ/organInfo', { patientUserId: 7 }],
  ])('%s', (call, method, key, url, params) => {
    // Without this, the second row would still find the first row's request at index 0.
    requests.length = 0;
    // Subscribing also covers a request that is made only once someone listens.
    call().subscribe();
    // Parameters are split off to be compared in their JSON form. They are renamed to `sent`
    // because the row's `params` already has that name.
    const [{ params: sent, ...request }] = requests;
    // The row's key is looked up in the settings, so a changed server address needs no change in
    // the table.
    expect(request).toEqual({ method, serverUrl: settings.serverBaseAddresses[key], url });
    // The JSON round trip drops keys that hold undefined: { reportIds: '3,4', hospitalId:
    // undefined, type: 1 } becomes { reportIds: '3,4', type: 1 }. The empty object stands in for a
    // call without parameters, such as `getImmunosuppressant()`; `JSON.stringify(undefined)` gives
    // undefined, on which `JSON.parse` would throw.
    expect(JSON.parse(JSON.stringify(sent ?? {}))).toEqual(params);
  });
});
