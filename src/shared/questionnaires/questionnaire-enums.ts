/** The client programme that a questionnaire or respondent belongs to. */
export enum HmModuleType {
  /** A town's stroke-risk screening. */
  Kelmora = 4,
  /** The domestic workers' health certificates. */
  JiaZheng = 5,
}

/** A respondent's sex; sent as text. */
export enum Gender {
  MAN = 1,
  WOMEN = 2,
}

/** How a question is answered: by one option, by any of them, or by a text. */
export enum OptionType {
  One = 1,
  Any = 2,
  Text = 3,
}

/** Template ids of the server's questionnaires. */
export enum QuestionnaireTemplateId {
  NO1 = 1,
  NCZ = 2,
  SAA = 3,
  YY = 4,
  SCL = 5,
  NO2 = 6,
  XGFY = 7,
  /** Epidemic history, asked for the domestic workers' health certificates. */
  LXBX = 8,
}
