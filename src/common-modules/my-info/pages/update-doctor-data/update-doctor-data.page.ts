export { PlaceholderPage as UpdateDoctorDataPage } from '@shared/placeholder/placeholder.page';
