export { PlaceholderPage as VtqHqResultListPage } from '@shared/placeholder/placeholder.page';
