export { PlaceholderPage as ProgressListPage } from '@shared/placeholder/placeholder.page';
