import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** They open every route: the longest, though their files are the shortest. */
const isWalk = ({ moduleId }: TestSpecification) => /\/(e2e\/routes|scripts\/phone)\//.test(moduleId);

/** The longest files first, or all would wait for one of them in the end. Vitest goes by the last run, or else by size. */
export class LongestFirst extends BaseSequencer {
  async sort(files: TestSpecification[]) {
    const sorted = await super.sort(files);
    return [...sorted.filter(isWalk), ...sorted.filter((file) => !isWalk(file))];
  }
}
