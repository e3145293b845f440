/** How pages move. The framework loads it by itself with the first page that slides in, which stays unseen meanwhile. */
export { iosTransitionAnimation as pageSlide } from '@ionic/core/components';
