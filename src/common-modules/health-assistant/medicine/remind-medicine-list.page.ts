export { PlaceholderPage as RemindMedicineListPage } from '@shared/placeholder/placeholder.page';
