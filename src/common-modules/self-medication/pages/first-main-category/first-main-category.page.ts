export { PlaceholderPage as FirstMainCategoryPage } from '@shared/placeholder/placeholder.page';
