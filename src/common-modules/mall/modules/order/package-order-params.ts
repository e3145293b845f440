import type { VoucherSelection } from '../../vouchers';
import type { ExamItem, ExamItemCategory } from '../medical-exam-package/exam-items';
import type { ExamHospitalChoice, ExamPackageDetail } from '../medical-exam-package/medical-exam-package.server';
import type { ExamOrderRequest } from './order.server';

/** Who is examined, how the report is handed over, and what is taken off the price. */
export class ExamOrderForm {
  userName = '';
  phone = '';
  idCard = '';
  marriageFlag = false;
  getMethod: ExamOrderRequest['getMethod'] = 1;
  readonly invoiceFlag = false;
  invitationCode = '';
  orderCoupon?: VoucherSelection;
}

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
  /** Filled in there, and there again for whoever has gone back for another day. */
  orderForm: ExamOrderForm;
}
