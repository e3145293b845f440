export { PlaceholderPage as HealthHouseOrderListPage } from '@shared/placeholder/placeholder.page';
