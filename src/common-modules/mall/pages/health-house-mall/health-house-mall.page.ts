export { PlaceholderPage as HealthHouseMallPage } from '@shared/placeholder/placeholder.page';
