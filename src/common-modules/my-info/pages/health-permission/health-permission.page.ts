export { PlaceholderPage as HealthPermissionPage } from '@shared/placeholder/placeholder.page';
