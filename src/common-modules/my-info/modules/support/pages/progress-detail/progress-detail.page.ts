export { PlaceholderPage as ProgressDetailPage } from '@shared/placeholder/placeholder.page';
