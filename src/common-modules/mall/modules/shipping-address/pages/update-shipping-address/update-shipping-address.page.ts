export { PlaceholderPage as UpdateShippingAddressPage } from '@shared/placeholder/placeholder.page';
