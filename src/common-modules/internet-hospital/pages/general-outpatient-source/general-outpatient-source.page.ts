export { PlaceholderPage as GeneralOutpatientSourcePage } from '@shared/placeholder/placeholder.page';
