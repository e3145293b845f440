export { PlaceholderPage as BankCitySelectPage } from '@shared/placeholder/placeholder.page';
