export { PlaceholderPage as FavouriteHomePage } from '@shared/placeholder/placeholder.page';
