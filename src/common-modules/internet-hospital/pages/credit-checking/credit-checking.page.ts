export { PlaceholderPage as CreditCheckingPage } from '@shared/placeholder/placeholder.page';
