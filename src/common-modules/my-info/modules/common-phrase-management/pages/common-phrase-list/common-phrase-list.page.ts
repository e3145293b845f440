export { PlaceholderPage as CommonPhraseListPage } from '@shared/placeholder/placeholder.page';
