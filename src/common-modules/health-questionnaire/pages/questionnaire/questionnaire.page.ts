export { PlaceholderPage as HealthQuestionnairePage } from '@shared/placeholder/placeholder.page';
