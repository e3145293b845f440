export { PlaceholderPage as QuestionAnswerThreeHomePage } from '@shared/placeholder/placeholder.page';
