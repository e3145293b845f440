export { PlaceholderPage as PromotionGoodsPage } from '@shared/placeholder/placeholder.page';
