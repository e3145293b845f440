export { PlaceholderPage as HealthEvaluationQuestionPage } from '@shared/placeholder/placeholder.page';
