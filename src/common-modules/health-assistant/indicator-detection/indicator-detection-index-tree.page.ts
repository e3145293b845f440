export { PlaceholderPage as IndicatorDetectionIndexTreePage } from '@shared/placeholder/placeholder.page';
