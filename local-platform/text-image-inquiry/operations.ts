/*
 * Joins the doctor and inquiry operations into one list, doctors first.
 */
import { inquiryDoctorOperations } from './doctors';
import { inquiryOperations } from './inquiries';

export const textImageInquiryOperations = [...inquiryDoctorOperations, ...inquiryOperations];
