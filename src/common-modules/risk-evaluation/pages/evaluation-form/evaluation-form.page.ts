export { PlaceholderPage as EvaluationFormPage } from '@shared/placeholder/placeholder.page';
