import type { Id } from '@core/http/server-reply';

/*
 * Records of the hospital's own system, under its own field names. Numbers and flags come as number or as text; compare
 * them with `isFlag`. Days are written "yyyyMMdd".
 */

/** What the hospital answers, beside the list or the fields of the action. */
export interface HisGatewayResult {
  /** The hospital has done what was asked. */
  success?: boolean;
  /** Why not. */
  message?: string | null;
}

export interface HisDepartment {
  ksdm: Id;
  ksmc: string;
  /** The group that the department belongs to. */
  ejksdm: Id;
  ejksmc: string;
}

export interface HisClinicDoctor {
  ysdm: Id;
  ysmc: string;
  /** Title. */
  yszc?: string;
  /** Department. */
  ksmc?: string;
  faceUrl?: string;
  /** The fee, in yuan. */
  zje?: number | string;
}

/** Some hours of a day at a clinic, with the places that are left. */
export interface HisSourceSlot {
  pbxh: Id;
  zzlxid: Id;
  /** A code such as "上午1"; `RegistrationDateUtils.transferTime` knows its hours. */
  zzlxmc: string;
  /** The day. Missing for today's registration. */
  yyrq?: string;
  zje?: number | string;
  /** Places left for today's registration. */
  kghys?: number | string;
  /** Places left for an appointment. */
  kyys?: number | string;
}

/** A patient's file. */
export interface HisPatientInfo {
  patid: Id;
  /** Number of the visit card. Somebody who has none yet may have the identity number here. */
  bxh?: string | null;
}

export interface HisAppointmentRecord {
  yyxh: Id;
  /** Campus tag. */
  yqdm: string;
  /** The day. */
  ghrq: string;
  /** The hours. */
  yysjd: string;
  ksmc: string;
  /** Missing for the general clinic. */
  ysmc?: string | null;
  /** 0 recorded, 1 confirmed, 2 void, 3 cancelled, 8 missed. */
  yyzt: number | string;
  /** 0 not paid. */
  zfzt: number | string;
  pbxh?: Id;
  zzlxid?: Id;
  bxh?: string | null;
  lxdh?: string;
  /** The patient's number in the row. */
  yyhx?: number | string;
  zje?: number | string;
}

export interface HisVisitRecord {
  ghxh: Id;
  /** Campus tag. */
  yqdm: string;
  jzrq: string;
  jzsjd: string;
  ksmc: string;
  /** Missing for the general clinic. */
  ysmc?: string | null;
  /** 0 not seen by the doctor yet, 3 seen. */
  jzbz: number | string;
  /** 0 not paid, 1 paid online. */
  jsbz?: number | string;
  bxh?: string | null;
  zje?: number | string;
}

/** A patient's place in the waiting queue. */
export interface HisQueueRecord {
  /** 1: the patient's number has been passed. */
  ghbz: number | string;
  /** Patients ahead. */
  pdrs: number | string;
  /** The number being called. */
  dqxh: number | string;
  /** The patient's own number. */
  sxh: number | string;
  ysmc?: string | null;
  ksmc: string;
  ksdz?: string;
}

/** One item of a prescription, with the head of the prescription it stands on. */
export interface HisPrescriptionRecord {
  cfmc?: string;
  /** 0 valid, 1 void. */
  jlzt: number | string;
  cfxh: Id;
  kfksmc?: string;
  kfysmc?: string;
  kfsj?: string;
  /** How far its review is. */
  shzt?: string;
  xmmc: string;
  je?: number | string;
  xmsl?: number | string;
  /** 1: a drug, with its dose and unit, the way to take it, and for how many days. */
  ypbz: number | string;
  ypjl?: number | string;
  jldw?: string;
  yfmc?: string;
  yyts?: number | string;
  /** 0 not dispensed, 1 dispensed. */
  fyzt?: number | string;
}
