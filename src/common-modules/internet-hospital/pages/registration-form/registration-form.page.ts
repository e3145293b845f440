export { PlaceholderPage as RegistrationFormPage } from '@shared/placeholder/placeholder.page';
