export { PlaceholderPage as PackageItemPage } from '@shared/placeholder/placeholder.page';
