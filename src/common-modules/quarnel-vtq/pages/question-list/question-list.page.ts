export { PlaceholderPage as VtqQuestionListPage } from '@shared/placeholder/placeholder.page';
