export { PlaceholderPage as AuthenticationByIdcardImgPage } from '@shared/placeholder/placeholder.page';
