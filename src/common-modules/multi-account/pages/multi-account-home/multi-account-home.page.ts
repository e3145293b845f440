export { PlaceholderPage as MultiAccountHomePage } from '@shared/placeholder/placeholder.page';
