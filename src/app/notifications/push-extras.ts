/** The fields that the server sends along with a notification. Which ones there are depends on the type. */
export interface PushExtras {
  /** What the notification is about, "1" to "16": chooses the handler. */
  jpushType?: string;
  /** A record as JSON text. */
  item?: string;
  /** The role in which the receiver views the record. */
  type?: string;
  expertCircleId?: string;
  circleId?: string;
  /** The guest role that a doctor is invited to. */
  circleDoctorRoleId?: string;
  changeCircleRecordId?: string;
  applyCircleId?: string;
  socialCircleId?: string;
  mdtGroupId?: string;
  patientInfoId?: string;
}
