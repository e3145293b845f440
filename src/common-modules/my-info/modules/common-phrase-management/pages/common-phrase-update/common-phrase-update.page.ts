export { PlaceholderPage as CommonPhraseUpdatePage } from '@shared/placeholder/placeholder.page';
