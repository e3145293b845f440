export { PlaceholderPage as HealthManagementPage } from '@shared/placeholder/placeholder.page';
