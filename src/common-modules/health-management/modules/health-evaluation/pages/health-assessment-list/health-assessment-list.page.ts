export { PlaceholderPage as HealthAssessmentListPage } from '@shared/placeholder/placeholder.page';
