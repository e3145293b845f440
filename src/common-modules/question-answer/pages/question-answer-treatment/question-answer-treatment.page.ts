export { PlaceholderPage as QuestionAnswerTreatmentPage } from '@shared/placeholder/placeholder.page';
