export { PlaceholderPage as MallMyInfoPage } from '@shared/placeholder/placeholder.page';
