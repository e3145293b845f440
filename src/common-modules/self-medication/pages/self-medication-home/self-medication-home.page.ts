export { PlaceholderPage as SelfMedicationHomePage } from '@shared/placeholder/placeholder.page';
