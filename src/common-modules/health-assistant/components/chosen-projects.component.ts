import { Component, Input, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { HealthAssistantServerApis } from '../health-assistant.server';
import type { PhysicalProject } from '../reminder';

/** What is to be examined, by category. */
@Component({
  selector: 'chosen-projects-component',
  imports: [AppSharedModule],
  template: `
    @if (projects.value; as categories) {
      <table class="card">
        <thead>
          <tr>
            <th>类别</th>
            <th>项目名称</th>
          </tr>
        </thead>
        @for (category of categories; track category.name) {
          <tbody>
            @for (project of category.projectList; track project.id) {
              <tr>
                @if ($first) {
                  <th scope="rowgroup" [attr.rowspan]="category.projectList.length">{{ category.name }}</th>
                }
                <td>{{ project.name }}</td>
              </tr>
            }
          </tbody>
        }
      </table>
    } @else if (ids) {
      <load-state [of]="projects" shape="line" />
    }
  `,
  styles: `
    table {
      width: calc(100% - 2 * var(--gap));
      border-collapse: separate;
      border-spacing: 0;
    }
    th {
      width: 35%;
      font-weight: 400;
      text-align: start;
      vertical-align: top;
    }
    thead {
      color: var(--text-muted);
    }
    :is(th, td) {
      padding: 6px 12px 6px 0;
      overflow-wrap: anywhere;
    }
    tbody > tr:first-child > * {
      border-top: 1px solid var(--line);
    }
  `,
})
export class ChosenProjectsComponent {
  /** Joined by ",". */
  @Input({ required: true }) set projectIds(ids: string) {
    this.ids = ids;
    this.projects.forget();
    if (ids) void this.projects.refresh();
  }

  private readonly server = inject(HealthAssistantServerApis);

  ids = '';
  readonly projects = loaded(() => this.server.physicalListByIds(this.ids).pipe(map(byCategory)));
}

/** The categories in the order in which they first occur. */
function byCategory(projects: PhysicalProject[]): { name: string; projectList: PhysicalProject[] }[] {
  const names = [...new Set(projects.map(({ categoryName = '' }) => categoryName))];
  return names.map((name) => ({
    name,
    projectList: projects.filter(({ categoryName = '' }) => categoryName === name),
  }));
}
