export { PlaceholderPage as RegistrationListPage } from '@shared/placeholder/placeholder.page';
