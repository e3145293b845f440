export { PlaceholderPage as PositionListPage } from '@shared/placeholder/placeholder.page';
