export { PlaceholderPage as MallMenuPage } from '@shared/placeholder/placeholder.page';
