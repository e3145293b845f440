export { PlaceholderPage as AddressReplacePage } from '@shared/placeholder/placeholder.page';
