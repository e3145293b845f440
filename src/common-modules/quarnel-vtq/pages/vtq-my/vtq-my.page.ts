export { PlaceholderPage as VtqMyPage } from '@shared/placeholder/placeholder.page';
