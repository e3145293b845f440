export { PlaceholderPage as DepartmentListPage } from '@shared/placeholder/placeholder.page';
