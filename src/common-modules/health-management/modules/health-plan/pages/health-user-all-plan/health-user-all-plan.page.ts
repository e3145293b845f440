export { PlaceholderPage as HealthUserAllPlanPage } from '@shared/placeholder/placeholder.page';
