import { InjectionToken, inject } from '@angular/core';
import { settings } from './settings';

/** The edition a build is made for, numbered as the server knows them. */
export enum Project {
  Tarsel = 1,
  Civoran = 11,
  HouseKeep = 12,
  PhysicalExamination = 13,
  InternetHospital = 14,
  HealthHouse = 15,
  ThirdpartyH5 = 16,
  ThirdpartyInterface = 17,
}

export enum BuildPlatform {
  /** A web build opened in WeChat. */
  Wechat = 0,
  /** The app inside the native phone shell. */
  NativeShell = 1,
  /** A page inside another app's web view. */
  Webview = 2,
}

export interface Environment {
  production: boolean;
  prePublish: boolean;
  localServe: boolean;
  baseServerConfig: { baseServerUrl: string };
  platform: { buildTarget: BuildPlatform };
  project: { projectId: Project };
  version: number;
}

/** The build's fixed flags. Injected, so that a test can look at a page as another build shows it. */
export const ENVIRONMENT = new InjectionToken<Environment>('Environment', {
  providedIn: 'root',
  factory: () => settings.environment,
});

/** Whether the device services work: other builds get their bases, which say that they cannot. */
export const isInShell = () => inject(ENVIRONMENT).platform.buildTarget === BuildPlatform.NativeShell;
