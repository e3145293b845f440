export { PlaceholderPage as AccountDetailPage } from '@shared/placeholder/placeholder.page';
