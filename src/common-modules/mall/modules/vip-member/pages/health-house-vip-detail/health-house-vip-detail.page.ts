export { PlaceholderPage as HealthHouseVipDetailPage } from '@shared/placeholder/placeholder.page';
