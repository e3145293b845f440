export { PlaceholderPage as ConnectCustomerServicePage } from '@shared/placeholder/placeholder.page';
