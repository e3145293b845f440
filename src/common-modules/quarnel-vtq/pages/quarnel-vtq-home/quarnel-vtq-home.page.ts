export { PlaceholderPage as QuarnelVtqHomePage } from '@shared/placeholder/placeholder.page';
