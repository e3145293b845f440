export { PlaceholderPage as ExchangeSuccessPage } from '@shared/placeholder/placeholder.page';
