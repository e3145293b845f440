export { PlaceholderPage as MessageHomePage } from '@shared/placeholder/placeholder.page';
