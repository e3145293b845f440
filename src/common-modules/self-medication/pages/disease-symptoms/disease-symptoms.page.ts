export { PlaceholderPage as DiseaseSymptomsPage } from '@shared/placeholder/placeholder.page';
