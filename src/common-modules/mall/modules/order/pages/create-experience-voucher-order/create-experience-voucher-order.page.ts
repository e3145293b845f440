export { PlaceholderPage as CreateExperienceVoucherOrderPage } from '@shared/placeholder/placeholder.page';
