export interface HelpTopic {
  title: string;
  /** Which text the topic opens. Topics of different groups may share one. */
  type: string;
}

export interface HelpTopicGroup extends HelpTopic {
  list: readonly HelpTopic[];
}

/** The groups of topics for those who ask for help as patients, and as doctors. */
export type HelpTable = Record<'patient' | 'doctor', readonly HelpTopicGroup[]>;
