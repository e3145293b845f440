export { PlaceholderPage as MedicationListPage } from '@shared/placeholder/placeholder.page';
