export { PlaceholderPage as DoctorAuthenticationPage } from '@shared/placeholder/placeholder.page';
