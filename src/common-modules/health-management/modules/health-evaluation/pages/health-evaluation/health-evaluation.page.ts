export { PlaceholderPage as HealthEvaluationPage } from '@shared/placeholder/placeholder.page';
