export { PlaceholderPage as CouponSelectPage } from '@shared/placeholder/placeholder.page';
