export { PlaceholderPage as QueryReportPage } from '@shared/placeholder/placeholder.page';
