/*
 * Turns the sex in a report into the word shown to the user.
 */
import type { MedicalReportItem } from './medical-report.server';

export const sexText = ({ sex }: MedicalReportItem): string => (sex === 1 ? '男' : '女');
