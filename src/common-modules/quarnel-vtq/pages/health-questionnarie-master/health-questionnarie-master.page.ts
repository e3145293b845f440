export { PlaceholderPage as HealthQuestionnarieMasterPage } from '@shared/placeholder/placeholder.page';
