export { PlaceholderPage as MallVipDetailPage } from '@shared/placeholder/placeholder.page';
