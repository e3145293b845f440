/*
 * Sends requests to the platform in the name of several accounts and checks what each gets back;
 * only the last test needs a browser page. The logIn fixture gives a test one world and, for each
 * call, a function that sends requests in a session of its own, so that one account can read what
 * another has written. Many checks first let the entitled account succeed with a request and then
 * repeat it as somebody else. Refusals differ in form: httpCode 500, a code or success flag within
 * data, an empty list, or a field left out.
 */
import { randomUUID } from 'node:crypto';
import { SAMPLE_PASSWORD } from '../local-platform/people/accounts';
import { expect, people, test as base } from './app';
import { ask } from './start-as';

/*
 * What the platform refuses by itself. The pages never ask for it, so no journey would notice a right that is missing.
 */

type Phone = (method: string, path: string, params?: object) => ReturnType<typeof ask>;

const test = base.extend<{ logIn: (phone?: string) => Promise<Phone> }>({
  /** Phones of one world, each with a session of its own; without a number, nobody is logged in there. */
  logIn: async ({ playwright, baseURL }, use) => {
    // One random name for each test: its phones share what they write, and another test gets
    // another world.
    const world = randomUUID();
    const phones: { dispose: () => Promise<void> }[] = [];
    await use(async (phone) => {
      // A request context keeps its own cookies, which is what separates the sessions of two
      // phones.
      const request = await playwright.request.newContext({ baseURL });
      phones.push(request);
      // The world is named before the login, and just once: ask is handed only the request
      // context, so the context has to carry the world from here on.
      await request.get(`/?world=${world}`);
      if (phone) await ask({ request }, 'POST', 'e/phoneLogin', { phone, password: SAMPLE_PASSWORD });
      return (method, path, params) => ask({ request }, method, path, params);
    });
    // Runs after the test body has ended, when the list holds whatever phones it asked for.
    await Promise.all(phones.map((phone) => phone.dispose()));
  },
});

/** A patient who has nothing to do with the sample patient, beside being in one community with him. */
const STRANGER = '13800001003';

/**
 * Spread into the requests for lists. The name is taken in this file from here on, so a test that
 * needs the browser's page has to rename that fixture.
 */
const page = { pageNum: 1, pageSize: 50 };

test('a patient reads nothing of another one by counting numbers', async ({ logIn }) => {
  const [patient, stranger] = [await logIn(people.patient), await logIn(STRANGER)];

  await test.step('a smart diagnosis', async () => {
    // Reminder and community stay the same in both requests; only the patient's number changes.
    // The own request must show the diagnosis, or its absence from the other reply would prove
    // nothing.
    const inquiry = { messageReminderId: 41, expertCircleId: 501 };
    const path = 'g/circle/getInquiryInfo';
    const own = await patient('POST', path, { ...inquiry, patientUserId: 1001 });
    expect(own).toMatchObject({ data: { treatment: { definitionDisease: expect.stringContaining('糖尿病') } } });
    const others = await stranger('POST', path, { ...inquiry, patientUserId: 1003 });
    expect(others).not.toMatchObject({ data: { treatment: { definitionDisease: expect.anything() } } });
  });

  await test.step("the hospital's reports, which go into the own record otherwise", async () => {
    // The same report is asked for twice. The gateway reports its refusal as success: false inside
    // data, whereas the attempt to keep the report is answered with httpCode 500.
    const report = { bgdh: '60001001-1', bglbdm: '13' };
    const asked = { action: 'GETLISRESULT', params: report };
    const gateway = 'l/internetHospitalInterface/accessInterface';
    expect(await patient('POST', gateway, asked)).toMatchObject({ data: { success: true } });
    expect(await stranger('POST', gateway, asked)).toMatchObject({ data: { success: false } });
    const keeping = 'b/internetHospitalDataProcessing/saveInternetHospitalReportDate';
    expect((await stranger('POST', keeping, { lis: [report] })).httpCode).toBe(500);
  });

  await test.step('video consultations that no doctor has yet, with identity numbers', async () => {
    const orders = 'o/hmPhoneVideoOrderMain/';
    // The payload lies in a data within data. The order must exist and name a family member before
    // the stranger asks, or the empty list would be no evidence. toMatchObject compares the length
    // of arrays, so [] admits no record.
    const { data } = await patient('POST', `${orders}saveOrGetPVOrderMain`);
    await patient('POST', `${orders}updatePVOrderMainPatient`, { id: data['data']['id'], patientFamilyId: 1002 });
    const listed = await stranger('POST', `${orders}getPhoneVideoOrderMainList`, { ...page, doctorId: 2001 });
    expect(listed).toMatchObject({ data: { records: [] } });
  });

  await test.step('the identity number of somebody registered for a questionnaire', async () => {
    const applicant = { name: '李芳', idCode: '330102198203040048', phoneNo: 13900002222, hmModuleType: 4 };
    const { data } = await patient('POST', 'o/questionnaire/updateUserInfo', applicant);
    // Both accounts send the same authorInfoId, so knowing the number is not enough. The whole
    // reply is searched as text, which finds the identity number in whatever field it might stand.
    const questionnaire = { templateId: 101, authorInfoId: data['authorInfoId'] };
    const path = 'o/questionnaire/getQuestionnaireContentByTemplateId';
    expect(JSON.stringify(await patient('GET', path, questionnaire))).toContain(applicant.idCode);
    expect(JSON.stringify(await stranger('GET', path, questionnaire))).not.toContain(applicant.idCode);
  });

  await test.step('an interpretation that is kept under an identity number', async () => {
    const sfzh = '330102199003071225';
    const values = [{ basReportId: 13, index_id: 'CREA', value: '900' }];
    const ocrResult = { sfzh, checkTime: '2027-01-01', indexDetailArray: values };
    await patient('POST', 'b/ocrWebReport/ocrInterpretationAnon', { ocrResult });
    // The interpretation is saved first and then listed by the identity number, since the list
    // supplies the id that both accounts use for the detail. The patient gets data with it, the
    // stranger a reply that has no such property.
    const { data } = await patient('POST', 'b/medicalReport/hisMedicalReportList', { sfzh });
    const detail = { medicalReportId: data[0]['id'] };
    const path = 'b/medicalReport/medicalReportInterpretDetail';
    expect(await patient('POST', path, detail)).toHaveProperty('data');
    expect(await stranger('POST', path, detail)).not.toHaveProperty('data');
  });

  await test.step('who has asked in a community', async () => {
    // The list itself is open to the stranger, but the name is replaced and the picture's address
    // empty. The other three requests in this step are refused outright.
    const questions = await stranger('POST', 'g/circle/getQuestionListByPreview', { ...page, circleId: 508 });
    expect(questions).toMatchObject({ data: { QAList: [{ patientName: '匿名患者', patientFaceUrl: '' }] } });
    expect((await stranger('POST', 'g/circle/circleCategoryList', { expertCircleId: 508 })).httpCode).toBe(500);
    const label = { expertCircleId: 501, patientUserId: 1001 };
    expect((await stranger('POST', 'g/circle/userTypeCircle', label)).httpCode).toBe(500);
    const unasked = { ...page, circleId: 505, currentUserId: 1002 };
    expect((await stranger('POST', 'g/circle/getQuestionDetailByState', unasked)).httpCode).toBe(500);
  });
});

test("a patient writes nothing into another one's records", async ({ logIn }) => {
  const [patient, stranger, nobody] = [await logIn(people.patient), await logIn(STRANGER), await logIn()];

  await test.step('lab values for the doctor who treats the other', async () => {
    // The values name message 41, the one behind the patient's own diagnosis above, but come from
    // the stranger's session.
    const value = { reportId: 13, indexCode: 'CREA', indexName: '肌酐', parentName: '肾功能', indexValue: '999' };
    const supplied = { examDate: '2027-01-01', messageId: 41, indexType: 'treatmentIndex', list: [value] };
    const path = 'g/circle/laboratoryExaminationReportDetailUpdate';
    expect((await stranger('POST', path, supplied)).httpCode).toBe(500);
  });

  await test.step('an interpretation, without even being logged in', async () => {
    const values = [{ basReportId: 13, index_id: 'CREA', value: '900' }];
    // Here sfzh holds 1001, the patient's user number, instead of an identity number. The reply is
    // not looked at: what counts is that the patient's own list is the same before and after.
    const ocrResult = { sfzh: '1001', checkTime: '2027-01-01', indexDetailArray: values };
    const history = async (): Promise<unknown> => (await patient('POST', 'b/medicalReport/hisMedicalReportList')).data;
    const before = await history();
    await nobody('POST', 'b/ocrWebReport/ocrInterpretationAnon', { ocrResult });
    expect(await history()).toEqual(before);
  });

  await test.step('the address to which everything is sent that the other buys', async () => {
    const path = 'j/storeReceivingAddress/';
    const addresses = async (): Promise<unknown> => (await patient('POST', `${path}listAddress`)).data;
    const before = await addresses();
    // The stranger first adds an address of his own, so that the edit has an id that exists. The
    // edit then puts userId 1001 beside it and is marked as default; the patient's list must not
    // change by either step.
    const address = { name: '郑浩然', phone: STRANGER, address: '别处1号', longValueAreaId: 10_101, isDefault: 1 };
    await stranger('POST', `${path}addAddress`, address);
    const { data } = await stranger('POST', `${path}listAddress`);
    await stranger('POST', `${path}editAddress`, { ...address, id: data['list'][0]['id'], userId: 1001 });
    expect(await addresses()).toEqual(before);
  });
});

// Follows a newly added child through three stages: known to nobody, found by the doctor after
// joining a community, and found by the stranger too after writing a letter. The order matters,
// because each stage builds on what the one before has written.
test('who has never entered the circles of friends is there for the own doctors alone', async ({ logIn }) => {
  const [patient, stranger, doctor] = [await logIn(people.patient), await logIn(STRANGER), await logIn(people.doctor)];
  const child = {
    name: '周小宝',
    relationName: '儿子',
    cardType: 'SFZ',
    cardNumber: '',
    phone: people.patient,
    sex: 1,
  };
  await patient('POST', 'h/userRelation/saveUserRelation', { ...child, birthday: '2018-03-02' });
  const { data: family } = await patient('POST', 'h/userRelation/getUserRelationList');
  // The first entry is taken as the account in use and the last as the child just added: with
  // three entries that is index 2.
  const [{ unionId: selfUnionId }, { unionId: chooseRelationUnionId }] = [family[0], family[family['length'] - 1]];
  // From here on the patient's phone acts as the child, so the userId read next is the child's,
  // and so are the later requests from that phone.
  await patient('POST', 'h/userRelation/changeLoginUser', { selfUnionId, chooseRelationUnionId });
  const { data: details } = await patient('POST', 'h/user/userDetailInfo');
  const { userId } = details;

  // Searches by the child's name. Somebody who may not see the child gets an empty list, not an
  // error.
  const found = (phone: Phone) => phone('PUT', 't/socialCircleUser/listByKeyword', { ...page, keyword: child.name });
  const write = (phone: Phone, receiver: number) =>
    phone('POST', 't/personalLetter/create', { receiver, content: '你好' });
  // Tries all four ways to the child: search, profile, friendship and letter. The last three must
  // give the same message, so that none of them tells more than another.
  const isAway = async (phone: Phone) => {
    expect(await found(phone)).toMatchObject({ data: [] });
    const refusal = { httpCode: 500, msg: '该用户没有加入交流圈' };
    expect(await phone('PUT', 't/me/baseInfo', { userId })).toMatchObject(refusal);
    expect(await phone('PUT', 't/socialFriendRelation/addFriend', { userId })).toMatchObject(refusal);
    expect(await write(phone, userId)).toMatchObject(refusal);
  };
  await isAway(stranger);
  await isAway(doctor);

  // Joining this community opens the child to the doctor alone. The stranger is tried again after
  // the doctor's letter, which shows that receiving one does not open the child to others.
  await patient('POST', 'g/circle/createExpertCircleOrderMain', { expertCircleId: 511 });
  expect(await found(doctor)).toMatchObject({ data: [{ userId }] });
  expect(await write(doctor, userId)).toMatchObject({ httpCode: 200 });
  await isAway(stranger);

  // The child writes a letter to 1003, and after that the stranger finds the child and may write
  // back. Sending has the effect that receiving did not have.
  await write(patient, 1003);
  expect(await found(stranger)).toMatchObject({ data: [{ userId }] });
  expect(await write(stranger, userId)).toMatchObject({ httpCode: 200 });
});

test('doctors are offered what they may do, and hear why they may not do the rest', async ({ logIn }) => {
  const [doctor, guest, unverified] = [
    await logIn(people.doctor),
    await logIn(people.cardiologist),
    await logIn(people.unverifiedDoctor),
  ];

  await test.step('tags, for patients of their own', async () => {
    // The three calls differ in doctor or patient only. 1004 works for the guest, so the refusal
    // of the unverified doctor is about the doctor, and that for 1018 about the patient; the
    // messages keep the two reasons apart.
    const tag = (phone: Phone, patientUserId: number) =>
      phone('POST', 'k/tagPatientUser/addPatientTag', { patientUserId, tagIds: '821' });
    expect(await tag(guest, 1004)).toMatchObject({ httpCode: 200 });
    // Reads the tag back through the profile. The array has one entry, so a second tag would fail
    // the check.
    const shown = await guest('PUT', 't/me/baseInfo', { userId: 1004 });
    expect(shown).toMatchObject({ data: { detail: { tagList: [{ tagName: '肾移植' }] } } });
    expect(await tag(guest, 1018)).toMatchObject({ httpCode: 500, msg: expect.stringContaining('不在您的智慧社区') });
    expect(await tag(unverified, 1004)).toMatchObject({ httpCode: 500, msg: expect.stringContaining('认证') });
  });

  await test.step('the record that a patient lets them read', async () => {
    // Whoever may not read gets a normal answer that says false, not an error.
    const asked = (phone: Phone) => phone('POST', 't/me/healthAuthentication', { patientUserId: 1001 });
    expect(await asked(doctor)).toMatchObject({ data: { authentication: true } });
    expect(await asked(unverified)).toMatchObject({ data: { authentication: false } });
  });

  await test.step('invitations to the communities that they own', async () => {
    const { data } = await doctor('POST', 'g/expertCircle/getCircleList', page);
    const offered = (data['list'] as { expertCircleId: number }[]).map(({ expertCircleId }) => expertCircleId);
    const invite = (expertCircleId: number) =>
      doctor('POST', 't/me/inviteEccCircle', { expertCircleId, socialCircleId: 61, userIds: '1001' });
    // Checked before the loop, which would pass without a single invitation if the list were
    // empty.
    expect(offered).toContain(501);
    // Whatever is offered must also be accepted. 508 is the opposite case: it is missing from the
    // list and refused when sent all the same.
    for (const id of offered) expect(await invite(id)).toMatchObject({ httpCode: 200 });
    expect(await invite(508)).toMatchObject({ httpCode: 500, msg: '仅圈主可以操作' });
    expect(offered).not.toContain(508);
  });
});

test('nobody becomes a doctor by saying so', async ({ logIn }) => {
  const [stranger, unverified] = [await logIn(STRANGER), await logIn(people.unverifiedDoctor)];
  const doctors = 'g/mdtGroupDoctor/searchDoctorForMdt';
  expect((await stranger('POST', doctors, { ...page, queryName: '' })).httpCode).toBe(500);

  const team = await stranger('POST', 'g/mdtGroup/getMdtGroupInfo', { mdtGroupId: 801 });
  // The doctor's entry has to be there first, because the check for the absent proportion would
  // also pass on an empty team.
  expect(team).toHaveProperty('data.groupDoctorInfo[0].userId');
  expect(team).not.toHaveProperty('data.groupDoctorInfo[0].proportion');

  // Everybody may change the kind of the own account.
  await stranger('POST', 'h/user/bindRoleType', { roleType: 'doctor' });
  // The account has just made itself a doctor's, yet joining is answered with code -1 and the
  // record request after it with httpCode 500.
  const joined = await stranger('POST', 'g/circle/joinAssistant', { circleId: 501, circleDoctorRoleId: 1 });
  expect(joined).toMatchObject({ data: { code: -1 } });
  expect((await stranger('PUT', 'k/healthApp/getRecMain', { userId: 1001 })).httpCode).toBe(500);

  const details = async (): Promise<Record<string, unknown>> =>
    (await unverified('POST', 'h/user/userDetailInfo')).data;
  // The details serve twice: they supply the doctorId for the attempt to set authentication, and
  // they are compared as a whole afterwards, so no other field may change either.
  const before = await details();
  await unverified('POST', 'h/doctor/saveOrUpdateDoctor', { id: before['doctorId'], authentication: 1 });
  expect(await details()).toEqual(before);
});

test('what costs something is had for its price alone', async ({ logIn }) => {
  const stranger = await logIn(STRANGER);
  const order = {
    storeCommodityCatalogueType: 11,
    storeOrderDetailList: [{ quantity: 1, storeCommodityDetailId: 7008 }],
  };
  // The refusal is inside data as code -1, so looking at httpCode alone would not show it.
  expect(await stranger('POST', 'j/storeOrder/createOrder', order)).toMatchObject({ data: { code: -1 } });

  // The article still answers, but its content must not contain the passage named here.
  const article = await stranger('PUT', 'h/article/detail', { articleId: 9011 });
  expect(article).toMatchObject({ data: { content: expect.not.stringContaining('清蒸鲈鱼') } });
});

test('a drawing that was uploaded runs no script for whoever opens it', async ({ page: browser, openAs, platform }) => {
  await openAs('patient');
  // XML allows a blank before the equals sign, so this is a working handler although the text
  // 'onload=' does not occur. If it ran, the root element would get the id that the last check
  // looks for.
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" onload ="document.documentElement.id='ran'"></svg>`;
  const file = { fileSuffix: 'svg', data: encodeURIComponent(drawing) };
  const { data } = await platform('POST', 'e/upload/uploadFile', file);
  await browser.goto(data['fileUrl']);
  // The drawing must be displayed first; on an empty page or an error page, nothing with that id
  // would be found either.
  await expect(browser.locator('svg')).toHaveCount(1);
  await expect(browser.locator('#ran')).toHaveCount(0);
});
