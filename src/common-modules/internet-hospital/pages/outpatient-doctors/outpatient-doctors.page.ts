export { PlaceholderPage as OutpatientDoctorsPage } from '@shared/placeholder/placeholder.page';
