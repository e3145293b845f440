export { PlaceholderPage as QuestResultPage } from '@shared/placeholder/placeholder.page';
