export { PlaceholderPage as AuthenticationByBankcardPage } from '@shared/placeholder/placeholder.page';
