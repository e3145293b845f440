export { PlaceholderPage as CreatePackageOrderPage } from '@shared/placeholder/placeholder.page';
