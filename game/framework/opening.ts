/** What goes with a panel's path when it is opened: whatever its `argsPanelData` takes. */
import type { components } from '../index.generated';

type Panels = typeof components;

/** Unknown for a path that is only known when the game runs. */
type DataFor<Path extends string> = Path extends `${string}/${infer Name extends keyof Panels}`
  ? Panels[Name] extends new () => { argsPanelData(data: infer Data): void }
    ? Data
    : unknown
  : unknown;

export type Opening<Path extends string> =
  undefined extends DataFor<Path> ? [data?: DataFor<Path>] : [data: DataFor<Path>];
