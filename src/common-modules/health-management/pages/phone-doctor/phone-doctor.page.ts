export { PlaceholderPage as PhoneDoctorPage } from '@shared/placeholder/placeholder.page';
