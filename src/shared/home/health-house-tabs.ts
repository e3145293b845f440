import documentText from '@icons/document-text.svg';
import documentTextOutline from '@icons/document-text-outline.svg';
import heart from '@icons/heart.svg';
import heartOutline from '@icons/heart-outline.svg';
import person from '@icons/person.svg';
import personOutline from '@icons/person-outline.svg';
import storefront from '@icons/storefront.svg';
import storefrontOutline from '@icons/storefront-outline.svg';
import type { FooterTab } from '@shared/components/footer-tabs/footer-tabs.component';

/** The pages of the health house that lie side by side. Its shop is the mall's. */
export const healthHouseTabs = {
  'health-house': {
    label: '健康小屋',
    address: 'quarnel-vtq/quarnel-vtq-home',
    icon: heartOutline,
    markedIcon: heart,
  },
  'health-record': {
    label: '健康档案',
    address: 'quarnel-vtq/health-record',
    icon: documentTextOutline,
    markedIcon: documentText,
  },
  'vip-mall': {
    label: '商城',
    address: 'mall/health-house-mall',
    icon: storefrontOutline,
    markedIcon: storefront,
  },
  'vtq-my': { label: '我的', address: 'quarnel-vtq/vtq-my', icon: personOutline, markedIcon: person },
} satisfies Record<string, FooterTab>;
