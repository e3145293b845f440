export { PlaceholderPage as OfflinePurchasePage } from '@shared/placeholder/placeholder.page';
