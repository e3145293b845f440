export { PlaceholderPage as MallHomePage } from '@shared/placeholder/placeholder.page';
