export { PlaceholderPage as BankProvinceSelectPage } from '@shared/placeholder/placeholder.page';
