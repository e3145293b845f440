export { PlaceholderPage as EvaluationResultPage } from '@shared/placeholder/placeholder.page';
