export { PlaceholderPage as CategoryGoodsPage } from '@shared/placeholder/placeholder.page';
