import type { Id } from '@core/http/server-reply';
import type { ReportInterpretation } from '@shared/health-record/report-interpretation';

/** What the user thinks of the advice about one abnormal lab value. */
export interface MedicalFeedbackItem {
  /** The name of the lab value. */
  adviseName: string;
  /** What the user would advise. */
  editAdvise: string;
  indexId: Id;
  indexReferenceValue?: string;
  indexUnit?: string;
  indexValue?: string;
  /** The interpreted report. */
  mrMedicalReportId?: Id;
  /** The advice that was given. Markup. */
  orgAdvise: string;
  promptState?: number;
}

/** An item for each abnormal value that advice was given about, in the order of the interpretation. */
export function feedbackItems({ adviseArray, mrMedicalReport }: ReportInterpretation): MedicalFeedbackItem[] {
  return (adviseArray ?? []).flatMap(({ abnormalIndexDetail, diagnosisAdvise }) =>
    (abnormalIndexDetail ?? []).map((index) => ({
      adviseName: index.name,
      editAdvise: '',
      indexId: index.indexId,
      indexReferenceValue: index.referenceValue,
      indexUnit: index.indexUnit,
      indexValue: index.indexValue,
      mrMedicalReportId: mrMedicalReport,
      orgAdvise: diagnosisAdvise?.[0]?.advise ?? '',
      promptState: index.promptState,
    })),
  );
}
