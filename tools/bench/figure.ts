/** One row of the benchmark. */
export interface Figure {
  what: string;
  measured: number;
  unit: string;
  /** The most that it may be. */
  mark: number;
}
