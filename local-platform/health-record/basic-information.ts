/*
 * Serves the basic part of a health record: showing it, saving it, and checking or storing the
 * proof of identity. Operations about a record get it from recordOf, or from ownRecordOf where
 * only the caller's own counts. Both saves write into basicInformation first and call tellAccount
 * afterwards, so that sex and birth date on the account follow the record. The identity check
 * reads the same document fields that the identity form stores.
 */
import type { Id } from '../../src/core/http/server-reply';
import type { HealthRecordServerApis, RecMainDetail } from '../../src/shared/health-record/server/health-record.server';
import type { IdentityForm } from '../../src/shared/health-record/server/profile.server';
import { IdCardUtils } from '../../src/core/person/id-card-utils';
import { ageOn } from '../framework/days';
import { answersFor, operation } from '../framework/operation';
import type { World } from '../framework/world';
import { accountOf, isVerified } from '../people/accounts';
import { isOpenTo } from './access';
import { notesOf } from './patient-notes';
import { diagnosisOf, scoresOf, warningOf } from './scores';
import { type HealthRecord, findRecord, ownRecordOf, recordOf } from './record';

const answer = answersFor<HealthRecordServerApis>();

/**
 * The position is the code kept in the record: 1 reads 已婚, 2 reads 未婚. The empty word at 0 is
 * shown when nothing was told, so the order here must not change.
 */
const marriages = ['', '已婚', '未婚'];
const genders = ['', '男', '女'];
const pregnancies = ['', '是', '否'];

/**
 * The fields of basicInformation that count as proof of identity. Any one of them is enough
 * together with a name, and the edit form may change them too.
 */
const documents = ['idCode', 'passport', 'pass', 'otherpass'] as const;

/** Sex and birth date also go to the account, where doctors and the health house look. */
function tellAccount(world: World, { userId, basicInformation: { gendor, birthday } }: HealthRecord) {
  // The code may come as text or number, hence Number: '2' gives 女. A missing code counts as 0 and
  // gives the empty word.
  const sex = genders[Number(gendor ?? 0)];
  // Object.assign passes over undefined and empty strings, so a sex or birth date not set in the
  // record leaves the account's value as it was.
  Object.assign(accountOf(world, userId), sex && { sex }, birthday && { birthday });
}

export const basicInformationOperations = [
  answer('getBasicUserInfo', 'POST', 'k', 'healthRecords/getUserInfo', ({ healthRecordUserId }, call) => {
    // Two people matter here: userId owns the record, while call.account is the one asking. The
    // face comes from the owner's account, the tags from what the asker has noted about the owner.
    const { userId, basicInformation } = recordOf(call, healthRecordUserId);
    const { name, gendor, marriageFlag, pregnancyFlag, pregnancyDate, birthday } = basicInformation;
    return {
      recMain: {
        name,
        faceUrl: accountOf(call.world, userId).faceUrl,
        gender: genders[Number(gendor ?? 0)],
        age: birthday ? ageOn(birthday) : '',
        marriageFlag: marriages[marriageFlag ?? 0],
        pregnancyFlag: pregnancies[pregnancyFlag ?? 0],
        pregnancyDate,
      },
      tagList: notesOf(call.world, call.account.userId, userId).tagList,
    };
  }),

  answer('getMemoName', 'PUT', 'h', 'userMemoName/', ({ patientId }, { world, account }) => {
    // Notes are looked up by writer and person, so the requested id is first turned into the
    // userId of that account.
    const { memoName } = notesOf(world, account.userId, accountOf(world, patientId).userId);
    return { memoName };
  }),

  operation<{ patientUserId: Id }>(
    'POST',
    'g',
    'circle/checkHealthRecordPublic',
    ({ patientUserId }, { world, account }) => {
      const { userId } = accountOf(world, patientUserId);
      // Answers with a number in place of a refusal: 1 if the asking doctor may read the record,
      // -1 if not.
      return { result: isOpenTo(world, findRecord(world, userId), account.userId) ? 1 : -1 };
    },
  ),

  answer('getRecMainDetail', 'PUT', 'k', 'healthApp/getRecMain', ({ userId }, call) => {
    const record = recordOf(call, userId);
    return { ...record.basicInformation, faceUrl: accountOf(call.world, record.userId).faceUrl };
  }),

  answer('editUserInfo', 'PUT', 'k', 'recMain/', (form: RecMainDetail & { userId?: Id }, call) => {
    const record = recordOf(call, form.userId, 'writeAccount');
    const fields = [
      'name',
      'socialInsurance',
      'gendor',
      'marriageFlag',
      'birthday',
      'bloodType',
      'pregnancyFlag',
    ] as const;
    const more = ['pregnancyDate', 'height', 'weight', ...documents] as const;
    // Copies only listed fields that the form really has. A form without height keeps the old
    // height, but one with an empty height overwrites it. Keys outside the list, such as userId,
    // do not get into the record.
    const changes = [...fields, ...more].filter((field) => field in form).map((field) => [field, form[field]]);
    Object.assign(record.basicInformation, Object.fromEntries(changes));
    Object.assign(accountOf(call.world, record.userId), { name: form.name });
    // Must come after the record has changed, since tellAccount reads the new sex and birth date
    // from it.
    tellAccount(call.world, record);
  }),

  answer('getRadarChartDetail', 'PUT', 'k', 'healthApp/healthRecordsIndexPage', ({ userId }, call) => {
    const record = recordOf(call, userId);
    const indexScoreList = scoresOf(record);
    return { indexScoreList, healthScore: diagnosisOf(record), warning: warningOf(record) };
  }),

  operation('POST', 'e', 'userCommon/userInfoVerification', (_params, call) => {
    // Takes no id from the request: people can ask this only about themselves.
    const { basicInformation } = ownRecordOf(call);
    // Doctors have shown their identity card to be verified.
    const result =
      isVerified(call.account) || (!!basicInformation.name && documents.some((document) => basicInformation[document]));
    return { result, username: basicInformation.name };
  }),

  operation<IdentityForm>('POST', 'e', 'userCommon/saveUserInfoVerification', (form, call) => {
    const { username, idCard, passport, pass, otherpass } = form;
    // A name and at least one document are required. Both checks return before anything is
    // written, so a rejected form leaves record and account unchanged.
    if (!username || !(idCard || passport || pass || otherpass)) return { code: -1, resultMsg: '请填写姓名和证件号' };
    const idCards = new IdCardUtils();
    // Runs only if a card number was given, so a passport alone is enough.
    if (idCard && !idCards.isIdCard(idCard)) return { code: -1, resultMsg: '身份证号不正确' };
    // Sex and birth date are read out of the card number, which the check above has found valid.
    // Without a card this is empty and spreads to nothing below, so the record keeps the values it
    // had.
    const told = idCard && { gendor: String(idCards.getSex(idCard).value), birthday: idCards.getBirth(idCard, '-') };
    // Hides the list of the same name above, but has the same four keys, which is how
    // userInfoVerification finds them. The form's idCard is stored as idCode.
    const documents = { idCode: idCard, passport, pass, otherpass };
    const record = ownRecordOf(call);
    Object.assign(record.basicInformation, { name: username, ...documents, ...told });
    tellAccount(call.world, record);
    return { code: 0 };
  }),
];
