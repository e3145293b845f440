export { PlaceholderPage as ExamOrderDetailPage } from '@shared/placeholder/placeholder.page';
