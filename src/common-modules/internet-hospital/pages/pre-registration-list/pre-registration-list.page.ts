export { PlaceholderPage as PreRegistrationListPage } from '@shared/placeholder/placeholder.page';
