export { PlaceholderPage as WithdrawPage } from '@shared/placeholder/placeholder.page';
