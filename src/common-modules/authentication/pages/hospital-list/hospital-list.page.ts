export { PlaceholderPage as HospitalListPage } from '@shared/placeholder/placeholder.page';
