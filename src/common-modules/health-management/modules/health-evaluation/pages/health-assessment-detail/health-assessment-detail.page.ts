export { PlaceholderPage as HealthAssessmentDetailPage } from '@shared/placeholder/placeholder.page';
