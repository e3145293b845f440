export { PlaceholderPage as DrugstoreHomePage } from '@shared/placeholder/placeholder.page';
