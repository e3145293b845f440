export { PlaceholderPage as QuestionAnswerInspectionPage } from '@shared/placeholder/placeholder.page';
