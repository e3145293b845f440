export { PlaceholderPage as HealthMyPlanPage } from '@shared/placeholder/placeholder.page';
