export { PlaceholderPage as PointsFlowPage } from '@shared/placeholder/placeholder.page';
