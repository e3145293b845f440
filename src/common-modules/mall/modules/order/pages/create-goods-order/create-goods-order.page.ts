export { PlaceholderPage as CreateGoodsOrderPage } from '@shared/placeholder/placeholder.page';
