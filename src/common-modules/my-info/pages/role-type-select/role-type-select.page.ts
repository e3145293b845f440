export { PlaceholderPage as RoleTypeSelectPage } from '@shared/placeholder/placeholder.page';
