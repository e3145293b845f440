export { PlaceholderPage as PointsDetailPage } from '@shared/placeholder/placeholder.page';
