export { PlaceholderPage as OrderListPage } from '@shared/placeholder/placeholder.page';
