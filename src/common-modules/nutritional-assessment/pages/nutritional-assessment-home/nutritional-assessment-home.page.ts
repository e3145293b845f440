export { PlaceholderPage as NutritionalAssessmentHomePage } from '@shared/placeholder/placeholder.page';
