export { PlaceholderPage as SecondDiseaseCategoryPage } from '@shared/placeholder/placeholder.page';
