export { PlaceholderPage as VtqAccountDetailPage } from '@shared/placeholder/placeholder.page';
