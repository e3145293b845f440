export { PlaceholderPage as QuestionAnswerWelcomePage } from '@shared/placeholder/placeholder.page';
