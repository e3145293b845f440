export { PlaceholderPage as UpdateDoctorProfilePage } from '@shared/placeholder/placeholder.page';
