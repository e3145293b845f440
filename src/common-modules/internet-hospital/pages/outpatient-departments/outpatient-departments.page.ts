export { PlaceholderPage as OutpatientDepartmentsPage } from '@shared/placeholder/placeholder.page';
