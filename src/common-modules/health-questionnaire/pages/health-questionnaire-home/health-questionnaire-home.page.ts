export { PlaceholderPage as HealthQuestionnaireHomePage } from '@shared/placeholder/placeholder.page';
