export { PlaceholderPage as AuthenticationByIdcardPage } from '@shared/placeholder/placeholder.page';
