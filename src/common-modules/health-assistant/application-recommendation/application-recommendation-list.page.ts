export { PlaceholderPage as ApplicationRecommendationListPage } from '@shared/placeholder/placeholder.page';
