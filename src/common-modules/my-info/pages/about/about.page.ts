export { PlaceholderPage as AboutPage } from '@shared/placeholder/placeholder.page';
