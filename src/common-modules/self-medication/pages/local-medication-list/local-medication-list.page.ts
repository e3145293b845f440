export { PlaceholderPage as LocalMedicationListPage } from '@shared/placeholder/placeholder.page';
