export { PlaceholderPage as MedicationDetailPage } from '@shared/placeholder/placeholder.page';
