export { PlaceholderPage as HealthUserPlanPage } from '@shared/placeholder/placeholder.page';
