export { PlaceholderPage as VtqQuestionnairePage } from '@shared/placeholder/placeholder.page';
