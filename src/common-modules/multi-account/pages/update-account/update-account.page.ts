export { PlaceholderPage as UpdateAccountPage } from '@shared/placeholder/placeholder.page';
