export { PlaceholderPage as SearchGoodsPage } from '@shared/placeholder/placeholder.page';
