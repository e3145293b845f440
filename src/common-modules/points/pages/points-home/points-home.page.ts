export { PlaceholderPage as PointsHomePage } from '@shared/placeholder/placeholder.page';
