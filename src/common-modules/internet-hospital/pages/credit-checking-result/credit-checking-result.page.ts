export { PlaceholderPage as CreditCheckingResultPage } from '@shared/placeholder/placeholder.page';
