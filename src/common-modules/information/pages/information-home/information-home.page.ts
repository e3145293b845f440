export { PlaceholderPage as InformationHomePage } from '@shared/placeholder/placeholder.page';
