export { PlaceholderPage as ExperienceVoucherHomePage } from '@shared/placeholder/placeholder.page';
