import { articleOperations } from './articles/operations';
import { clientQuestionnaireOperations } from './client-questionnaires/operations';
import { consultationTeamOperations } from './consultation-teams/operations';
import { doctorOperations } from './doctors';
import { demoOperations } from './demo';
import type { LineOperation } from './framework/lines';
import type { Operation } from './framework/operation';
import { financeOperations } from './finance/operations';
import { groupOperations } from './group/operations';
import { healthHouseOperations } from './health-house/operations';
import { healthManagementOperations } from './health-management/operations';
import { healthQuestionnaireOperations } from './questionnaires/health-questionnaire';
import { nutritionOperations } from './questionnaires/nutrition';
import { riskOperations } from './questionnaires/disease-risk';
import { healthRecordOperations } from './health-record/operations';
import { myInfoOperations } from './my-info/operations';
import { notificationOperations } from './notifications';
import { paymentOperations } from './payments';
import { labDiagnosisOperations } from './lab-diagnosis';
import { internetHospitalOperations } from './internet-hospital/operations';
import { interpretationOperations } from './interpretation/operations';
import { loginOperations } from './people/login';
import { relativeOperations } from './people/relatives';
import { mallOperations } from './mall/operations';
import { medicalFeedbackOperations } from './medical-feedback';
import { userDetailOperations } from './people/user-detail';
import { medicationOperations } from './self-service/medication';
import { nearbyHospitalOperations } from './self-service/nearby-hospitals';
import { selfDiagnosisOperations } from './self-service/self-diagnosis';
import { triageOperations } from './self-service/triage';
import { sheetReadingOperations } from './sheet-reading/operations';
import { reminderOperations } from './reminders/operations';
import { recordSheetOperations } from './sheet-reading/uploads-of-record';
import { answerOperations } from './pelkin/answers';
import { pelkinOperations } from './pelkin/operations';
import { textImageInquiryOperations } from './text-image-inquiry/operations';
import { pointsOperations } from './points/operations';
import { socialOperations } from './social/operations';
import { uploadOperations } from './uploads';
import { videoDoctorOperations } from './video-doctor/operations';

/** Every operation the platform answers, a line a feature. */
export const operations: (Operation | LineOperation)[] = [
  ...loginOperations,
  ...relativeOperations,
  ...userDetailOperations,
  ...articleOperations,
  ...healthRecordOperations,
  ...healthManagementOperations,
  ...clientQuestionnaireOperations,
  ...healthQuestionnaireOperations,
  ...nutritionOperations,
  ...riskOperations,
  ...interpretationOperations,
  ...reminderOperations,
  ...paymentOperations,
  ...financeOperations,
  ...pointsOperations,
  ...uploadOperations,
  ...sheetReadingOperations,
  ...recordSheetOperations,
  ...labDiagnosisOperations,
  ...triageOperations,
  ...selfDiagnosisOperations,
  ...nearbyHospitalOperations,
  ...medicationOperations,
  ...doctorOperations,
  ...groupOperations,
  ...consultationTeamOperations,
  ...internetHospitalOperations,
  ...textImageInquiryOperations,
  ...myInfoOperations,
  ...medicalFeedbackOperations,
  ...notificationOperations,
  ...socialOperations,
  ...answerOperations,
  ...pelkinOperations,
  ...mallOperations,
  ...healthHouseOperations,
  ...videoDoctorOperations,
  ...demoOperations,
];
