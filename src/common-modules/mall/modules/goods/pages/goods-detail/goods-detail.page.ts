export { PlaceholderPage as GoodsDetailPage } from '@shared/placeholder/placeholder.page';
