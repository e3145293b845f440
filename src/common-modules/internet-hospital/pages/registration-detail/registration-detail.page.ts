export { PlaceholderPage as RegistrationDetailPage } from '@shared/placeholder/placeholder.page';
