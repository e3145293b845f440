export { PlaceholderPage as VtqExaminationPage } from '@shared/placeholder/placeholder.page';
