export { PlaceholderPage as RemindMedicineProjectPage } from '@shared/placeholder/placeholder.page';
