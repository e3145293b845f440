export { PlaceholderPage as PatientFormPage } from '@shared/placeholder/placeholder.page';
