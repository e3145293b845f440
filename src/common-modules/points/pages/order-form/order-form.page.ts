export { PlaceholderPage as OrderFormPage } from '@shared/placeholder/placeholder.page';
