import type { HelpTopicGroup } from './help-topic';

/** What the help centre explains about the circles, whose own home offers it as well. */
export const circleTopics: HelpTopicGroup = {
  title: '交流群',
  type: 'social',
  list: [
    { title: '如何创建交流圈？', type: 'createSocial' },
    { title: '如何加入交流圈？', type: 'joinSocial' },
    { title: '如何发帖？', type: 'savePost' },
    { title: '关注其他病友并私聊', type: 'attention' },
  ],
};
