export { PlaceholderPage as WechatSharePage } from '@shared/placeholder/placeholder.page';
