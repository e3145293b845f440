export { PlaceholderPage as ExperienceVoucherDetailPage } from '@shared/placeholder/placeholder.page';
