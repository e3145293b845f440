export { PlaceholderPage as NutritionalAssessmentExamPage } from '@shared/placeholder/placeholder.page';
