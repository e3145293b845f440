export { PlaceholderPage as MedicalExamHospitalPage } from '@shared/placeholder/placeholder.page';
