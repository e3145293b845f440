/*
 * Shows a table of examination projects, grouped by category. The groups come either straight from
 * the parent, when the user has just chosen them, or from the server, looked up by the ids. The
 * template reads both through one getter, and the request is made only when ids are there and the
 * parent brings no groups.
 */
import { Component, Input, type OnChanges, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { HealthAssistantServerApis } from '../health-assistant.server';
import type { PhysicalCategory, PhysicalProject } from '../reminder';

/** What is to be examined, by category. */
@Component({
  selector: 'chosen-projects-component',
  imports: [AppSharedModule],
  template: `
    @if (categories?.length) {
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
                  <th scope="rowgroup" [attr.rowspan]="category.projectList?.length">{{ category.name }}</th>
                }
                <td>{{ project.name }}</td>
              </tr>
            }
          </tbody>
        }
      </table>
    } @else if (!chosen && projectIds) {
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
export class ChosenProjectsComponent implements OnChanges {
  /** Joined by ",". */
  @Input({ required: true }) projectIds!: string;
  /** What the user has just chosen, which is known already. */
  @Input() chosen?: PhysicalCategory[];

  private readonly server = inject(HealthAssistantServerApis);

  /**
   * The ids are read when a refresh runs, not when the field is set up, since inputs have no value
   * yet at that point.
   */
  readonly projects = loaded(() => this.server.physicalListByIds(this.projectIds).pipe(map(byCategory)));

  /**
   * Any array from the parent wins, even an empty one, which then shows neither a table nor the
   * loading state.
   */
  get categories(): Pick<PhysicalCategory, 'name' | 'projectList'>[] | undefined {
    return this.chosen ?? this.projects.value;
  }

  /**
   * Runs before the first rendering and again whenever the parent binds a new value to either
   * input.
   */
  ngOnChanges(): void {
    if (this.projectIds && !this.chosen) void this.projects.refresh();
  }
}

/** The categories in the order in which they first occur. */
function byCategory(projects: PhysicalProject[]): { name: string; projectList: PhysicalProject[] }[] {
  // Projects without a category share the name "". Categories B, A, B give two groups, B with two
  // projects and A with one.
  const names = [...new Set(projects.map(({ categoryName = '' }) => categoryName))];
  // The filter needs the same default as the line above, or projects without a category would
  // match no group.
  return names.map((name) => ({
    name,
    projectList: projects.filter(({ categoryName = '' }) => categoryName === name),
  }));
}
