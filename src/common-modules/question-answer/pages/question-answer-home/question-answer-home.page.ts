export { PlaceholderPage as QuestionAnswerHomePage } from '@shared/placeholder/placeholder.page';
