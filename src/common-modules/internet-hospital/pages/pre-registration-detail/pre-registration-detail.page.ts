export { PlaceholderPage as PreRegistrationDetailPage } from '@shared/placeholder/placeholder.page';
