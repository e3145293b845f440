export { PlaceholderPage as CustomerServicePage } from '@shared/placeholder/placeholder.page';
