export { PlaceholderPage as PackageDetailPage } from '@shared/placeholder/placeholder.page';
