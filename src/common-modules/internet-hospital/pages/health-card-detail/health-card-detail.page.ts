export { PlaceholderPage as HealthCardDetailPage } from '@shared/placeholder/placeholder.page';
