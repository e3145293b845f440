export { PlaceholderPage as InviteAppHomePage } from '@shared/placeholder/placeholder.page';
