export { PlaceholderPage as FinanceHomePage } from '@shared/placeholder/placeholder.page';
