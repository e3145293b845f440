export { PlaceholderPage as RemindMedicineInfoPage } from '@shared/placeholder/placeholder.page';
