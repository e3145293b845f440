export { PlaceholderPage as CreateRelativesAccountPage } from '@shared/placeholder/placeholder.page';
