export { PlaceholderPage as NutritionalAssessmentResultPage } from '@shared/placeholder/placeholder.page';
