export { PlaceholderPage as ApplicationRecommendationDetailPage } from '@shared/placeholder/placeholder.page';
