export { PlaceholderPage as BankBranchSelectPage } from '@shared/placeholder/placeholder.page';
