export { PlaceholderPage as QueryReportDetailPage } from '@shared/placeholder/placeholder.page';
