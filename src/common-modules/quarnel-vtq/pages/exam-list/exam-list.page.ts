export { PlaceholderPage as VtqExamListPage } from '@shared/placeholder/placeholder.page';
