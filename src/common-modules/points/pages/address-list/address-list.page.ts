export { PlaceholderPage as AddressListPage } from '@shared/placeholder/placeholder.page';
