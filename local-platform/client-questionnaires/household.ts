/*
 * Serves the health checks of household workers: hospitals, examination packages, signed documents
 * and the questionnaires due at each level. Signed documents are kept in the world for each
 * registered person, while the state of the questionnaires is read from the submitted answers. The
 * health statement brings both together. Uploads first ask respondentOf whether the person is
 * registered for this call, and store nothing if not.
 */
import type {
  DeclaredDisease,
  HealthCertificateUploadServer,
} from '../../src/common-modules/common-questionnaire/modules/household-management/health-certificate-upload.server';
import type { HouseholdManagementServer } from '../../src/common-modules/common-questionnaire/modules/household-management/household-management.server';
import type { Id } from '../../src/core/http/server-reply';
import { QuestionnaireTemplateId } from '../../src/shared/questionnaires/questionnaire-enums';
import { hospitals } from '../dictionary/hospitals';
import { WholeReply, answersFor, operation, pageOf, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { questionnairesOfLevel } from './household-templates';
import { hasPassed, isFilledIn, templateOf } from './questionnaires';
import { respondentOf } from './respondents';

/** What an applicant has signed: the addresses of the documents' pictures. */
interface SignedDocuments {
  /**
   * Undefined until uploaded; the health statement reports only whether an address is there.
   */
  notification?: string;
  declaration?: string;
  diseases?: DeclaredDisease[];
}

/**
 * Keyed by the id as text, so that 5 and "5" reach the same documents.
 */
const documents = worldPart(() => new Map<string, SignedDocuments>());

function documentsOf(world: World, authorInfoId: Id): SignedDocuments {
  const id = String(authorInfoId);
  const own = documents(world).get(id) ?? {};
  // Stored even while empty, because the upload operations write into the returned object.
  documents(world).set(id, own);
  return own;
}

/**
 * Part of every package below; the fourth level consists of it alone.
 */
const basics = '身高体重，血压，内科检查，外科检查，血常规，尿常规，肝功能';

const answer = answersFor<HouseholdManagementServer>();
const answerUpload = answersFor<HealthCertificateUploadServer>();

/**
 * Without a name, all hospitals are listed. The page is cut first, so only its entries are turned
 * into id and name.
 */
export const householdOperations = [
  answer('getHospitalList', 'POST', 'p', 'api/', ({ hospitalName = '', ...page }) =>
    pageOf(
      hospitals.filter((hospital) => hospital.hospitalName.includes(hospitalName)),
      page,
    ).map((hospital) => ({ id: hospital.hospitalId, name: hospital.hospitalName })),
  ),

  answerUpload('getAllPackage', 'POST', 'p', 'api/', () => [
    {
      level: 1,
      inspectionItems: `${basics}，乙肝两对半，梅毒抗体，艾滋病抗体，心电图，腹部彩超`,
      dicomItem: '胸部X线检查',
    },
    { level: 2, inspectionItems: `${basics}，乙肝两对半，心电图`, dicomItem: '胸部X线检查' },
    { level: 3, inspectionItems: `${basics}，便常规`, dicomItem: '胸部X线检查' },
    { level: 4, inspectionItems: basics, dicomItem: '' },
  ]),

  answer('getHealthStatement', 'GET', 'o', 'questionnaire/', (params: { authorInfoId: Id }, call) => {
    const authorInfoId = required(params, 'authorInfoId');
    // For somebody respondentOf doesn't find, both documents count as missing and no empty record
    // is created.
    const { notification, declaration } = respondentOf(call, authorInfoId) ? documentsOf(call.world, authorInfoId) : {};
    // The epidemic part needs the latest answers to pass, not just to exist, so a newer failing
    // questionnaire turns it false again. The two documents only need an address.
    return {
      epidemicExist: hasPassed(call, QuestionnaireTemplateId.LXBX, authorInfoId),
      notificationExist: !!notification,
      declarationExist: !!declaration,
    };
  }),

  answer(
    'findHealthQualificationQuestionnaire',
    'GET',
    'o',
    'questionnaire/',
    ({ levelId, authorInfoId }: { levelId: Id; authorInfoId: Id }, call) =>
      (questionnairesOfLevel[Number(levelId)] ?? []).map((id) => ({
        id,
        name: templateOf(id).name,
        isWrite: isFilledIn(call, id, authorInfoId) ? 1 : 0,
      })),
  ),

  operation<{ authorInfoId: Id; fileUrl: string }>(
    'POST',
    'o',
    'questionnaire/updateHealthStatementFileUrl',
    (params, call) => {
      // Checked before documentsOf, which would otherwise create a record for somebody
      // unregistered.
      if (!respondentOf(call, params.authorInfoId)) return { code: -1, msg: '请先登记' };
      documentsOf(call.world, params.authorInfoId).notification = required(params, 'fileUrl');
      return { code: 0 };
    },
  ),

  operation<{
    authorInfoId: Id;
    healthDeclarationFileUrl: string;
    healthDeclarationContent: DeclaredDisease[];
  }>('POST', 'o', 'questionnaire/updateHealthDeclarationContent', (params, call) => {
    // This operation wraps its own code and message in a WholeReply, with 200 for success and 500
    // for refusal, unlike the 0 and -1 of the one above.
    if (!respondentOf(call, params.authorInfoId)) return new WholeReply({ code: 500, msg: '请先登记' });
    const own = documentsOf(call.world, params.authorInfoId);
    own.declaration = required(params, 'healthDeclarationFileUrl');
    // Replaces the diseases declared earlier instead of adding to them.
    own.diseases = params.healthDeclarationContent;
    return new WholeReply({ code: 200 });
  }),
];
