export { PlaceholderPage as VtqItemDetailPage } from '@shared/placeholder/placeholder.page';
