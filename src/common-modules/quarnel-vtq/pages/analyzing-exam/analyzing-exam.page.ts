export { PlaceholderPage as VtqAnalyzingExamPage } from '@shared/placeholder/placeholder.page';
