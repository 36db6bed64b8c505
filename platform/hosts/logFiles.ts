/** The log files that the device keeps. They are bounded: a battle writes a line with every sound. */
export interface LogFiles {
  write(file: string, line: string): void;
  /** What is written under the old name from now on joins the new file. */
  rename(file: string, to: string): void;
  clear(file: string): void;
  read(file: string): readonly string[];
}

const mostLines = 2000;

export function createLogFiles(): LogFiles {
  const files = new Map<string, string[]>();
  const linesOf = (file: string) => {
    const lines = files.get(file) ?? [];
    files.set(file, lines);
    return lines;
  };
  return {
    write(file, line) {
      const lines = linesOf(file);
      lines.push(line);
      if (lines.length > mostLines) lines.splice(0, mostLines / 2);
    },
    rename: (file, to) => files.set(to, linesOf(file)),
    clear(file) {
      linesOf(file).length = 0;
    },
    read: (file) => files.get(file) ?? [],
  };
}
