import { touch } from '../framework/touch';

/** A panel of the settings: each begins anew whenever it is opened. */
export abstract class SettingsPanel<Row = unknown> extends touch<Row> {
  override go(path: string, data: unknown = ''): void {
    this.leave(path, data);
  }
}
