export { PlaceholderPage as OnlinePurchasePage } from '@shared/placeholder/placeholder.page';
