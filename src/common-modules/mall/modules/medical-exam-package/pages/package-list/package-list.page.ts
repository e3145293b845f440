export { PlaceholderPage as PackageListPage } from '@shared/placeholder/placeholder.page';
