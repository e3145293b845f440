export { PlaceholderPage as BankSelectPage } from '@shared/placeholder/placeholder.page';
