export { PlaceholderPage as IdentityAuthenticationModePage } from '@shared/placeholder/placeholder.page';
