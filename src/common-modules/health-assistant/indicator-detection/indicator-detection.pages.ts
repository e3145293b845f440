export { PlaceholderPage as IndicatorDetectionListPage } from '@shared/placeholder/placeholder.page';
export { PlaceholderPage as IndicatorDetectionDetailPage } from '@shared/placeholder/placeholder.page';
export { PlaceholderPage as IndicatorDetectionUpdatePage } from '@shared/placeholder/placeholder.page';
