export { PlaceholderPage as VtqExamDetailPage } from '@shared/placeholder/placeholder.page';
