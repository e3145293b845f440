import type { ExamItem, ExamItemCategory } from '../medical-exam-package/exam-items';
import type { ExamHospitalChoice, ExamPackageDetail } from '../medical-exam-package/medical-exam-package.server';

/** What the appointment's order is opened with: all that was chosen on the way there. */
export interface PackageOrderParams {
  packageDetail: ExamPackageDetail;
  /** Without what the user does not want to have examined. */
  basePackages: ExamItemCategory[];
  /** Chosen beside the package. */
  customPackages: ExamItem[];
  /** "yyyy-MM-dd" */
  orderDate: string;
  orderHospital: ExamHospitalChoice;
  /** Yuan. */
  orderPrice: number | string;
}
