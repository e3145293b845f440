export { PlaceholderPage as ShoppingCartPage } from '@shared/placeholder/placeholder.page';
