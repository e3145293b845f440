export { PlaceholderPage as HealthHouseVipPage } from '@shared/placeholder/placeholder.page';
