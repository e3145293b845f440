export { PlaceholderPage as AuthenticationByPhonePage } from '@shared/placeholder/placeholder.page';
