import { Component } from '@angular/core';

/** What the four levels of the certificate allow. */
@Component({
  selector: 'level-explanation',
  template: `
    <p>
      健康资质体检分为四类：一级健康体检、二级健康体检、三级健康体检、四级健康体检。分别对应本市家政人员从事的母婴照护、养老照护、居家家政和一般家政四类家政服务。其中，一般家政指不直接接触食品或人体的家政服务。
    </p>
    <p>四类体检报告或结论可由高级别覆盖低级别，但低级别不可从事高级别服务类别。</p>
    <ul>
      <li>取得一级健康资质(母婴照护)的家政人员可从事所有类别的家政服务</li>
      <li>取得二级健康资质可从事二级含二级以下类别的家政服务</li>
      <li>取得三级健康资质可从事三级含三级以下的各类别的家政服务</li>
      <li>取得四级健康资质仅能从事四级(一般家政服务)</li>
    </ul>
  `,
  styles: `
    :host {
      display: block;
      color: var(--text-muted);
    }
    ul {
      margin: 0;
      padding-inline-start: 1.2em;
    }
  `,
  host: { class: 'card' },
})
export class LevelExplanationComponent {}
