export { PlaceholderPage as RiskEvaluationHomePage } from '@shared/placeholder/placeholder.page';
