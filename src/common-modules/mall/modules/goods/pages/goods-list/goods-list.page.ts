export { PlaceholderPage as GoodsListPage } from '@shared/placeholder/placeholder.page';
