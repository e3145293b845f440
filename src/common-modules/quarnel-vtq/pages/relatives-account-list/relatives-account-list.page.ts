export { PlaceholderPage as RelativesAccountListPage } from '@shared/placeholder/placeholder.page';
