export { PlaceholderPage as MallCustomerServicePage } from '@shared/placeholder/placeholder.page';
