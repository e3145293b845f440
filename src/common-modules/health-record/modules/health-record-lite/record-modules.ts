/** What the owner can add from the simplified record's home. These codes are not the types of records. */
export enum RecordModule {
  MODULE_EXAM_INDEX = 1,
  MODULE_IMNUMIZATION = 4,
  MODULE_TREATMENT = 5,
  MODULE_OPERATION = 6,
  MODULE_DISEASE_HISTORY = 7,
  MODULE_FAMILY_DISEASE_HISTORY = 8,
}

/** In the order of the menu, each with the page that adds it. */
export const recordModules = [
  {
    code: RecordModule.MODULE_EXAM_INDEX,
    name: '报告单',
    url: 'health-record/index-report/report-create-entrance',
  },
  {
    code: RecordModule.MODULE_OPERATION,
    name: '手术信息',
    url: 'health-record/medical-history/operation-update',
  },
  { code: RecordModule.MODULE_TREATMENT, name: '治疗记录', url: 'health-record/treatment/treatment-update' },
  {
    code: RecordModule.MODULE_IMNUMIZATION,
    name: '免疫方案',
    url: 'health-record/treatment/immunization-program-update',
  },
  {
    code: RecordModule.MODULE_DISEASE_HISTORY,
    name: '个人病史',
    url: 'health-record/medical-history/disease-history-update',
  },
  {
    code: RecordModule.MODULE_FAMILY_DISEASE_HISTORY,
    name: '家族病史',
    url: 'health-record/medical-history/family-disease-history-update',
  },
];
