export { PlaceholderPage as CouponListPage } from '@shared/placeholder/placeholder.page';
