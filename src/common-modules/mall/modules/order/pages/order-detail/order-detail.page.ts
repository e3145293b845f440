export { PlaceholderPage as OrderDetailPage } from '@shared/placeholder/placeholder.page';
