export { PlaceholderPage as OrderSourcePage } from '@shared/placeholder/placeholder.page';
