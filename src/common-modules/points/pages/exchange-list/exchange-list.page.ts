export { PlaceholderPage as ExchangeListPage } from '@shared/placeholder/placeholder.page';
