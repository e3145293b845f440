export { PlaceholderPage as CreateVipOrderPage } from '@shared/placeholder/placeholder.page';
