export { PlaceholderPage as MallOrderListPage } from '@shared/placeholder/placeholder.page';
