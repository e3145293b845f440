export { PlaceholderPage as ShippingAddressListPage } from '@shared/placeholder/placeholder.page';
