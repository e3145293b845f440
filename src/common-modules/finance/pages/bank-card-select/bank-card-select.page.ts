export { PlaceholderPage as BankCardSelectPage } from '@shared/placeholder/placeholder.page';
