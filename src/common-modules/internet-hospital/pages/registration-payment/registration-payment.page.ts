export { PlaceholderPage as RegistrationPaymentPage } from '@shared/placeholder/placeholder.page';
