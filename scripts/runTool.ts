import { spawn } from 'node:child_process';
import type { ChildProcess } from 'node:child_process';
import { readFileSync } from 'node:fs';

const running = new Set<ChildProcess>();
let ending = false;

export interface ToolResult {
  code: number;
  output: string;
}

interface ToolOptions {
  env?: Record<string, string>;
  /** Show what it prints at once, not only in the result. */
  isLoud?: boolean;
  /** Hand the terminal on, so that the tool can ask and colour. */
  ownsTerminal?: boolean;
}

/** Runs a program of an installed package: `['expo', 'export', ...]`, `['typescript:tsc', ...]`. */
export function runTool([tool, ...args]: string[], options: ToolOptions = {}) {
  const [name, program = name] = tool.split(':');
  const { bin } = JSON.parse(readFileSync(`node_modules/${name}/package.json`, 'utf8'));
  const file = typeof bin === 'string' ? bin : bin[program];
  return runProgram(process.execPath, [`node_modules/${name}/${file}`, ...args], options);
}

export function runProgram(command: string, args: string[], options: ToolOptions = {}) {
  return new Promise<ToolResult>((resolve, reject) => {
    const { env, isLoud, ownsTerminal } = options;
    const child = spawn(command, args, {
      env: { ...process.env, ...env },
      stdio: ownsTerminal ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    });
    running.add(child);
    let output = '';
    for (const [stream, shown] of [
      [child.stdout, process.stdout],
      [child.stderr, process.stderr],
    ] as const) {
      stream?.on('data', (part: Buffer) => {
        output += part;
        if (isLoud) shown.write(part);
      });
    }
    child.on('error', reject);
    child.on('close', code => {
      running.delete(child);
      // While we are ending nobody shall read a stopped tool as a failed one.
      if (!ending) resolve({ code: code ?? 1, output });
    });
  });
}

function endWith(code: number) {
  if (ending) return;
  ending = true;
  // Windows has told them of a Ctrl+C itself, and would end them here before they have saved anything.
  const areTold = process.platform === 'win32' && code === 130;
  if (!areTold) for (const child of running) child.kill('SIGTERM');
  // They may have state to save and ports to free, but not for ever.
  const patience = Date.now() + 5000;
  setInterval(() => (running.size === 0 || Date.now() > patience) && process.exit(code), 20);
}

/** Ends the tools with us, also when npm was killed and could not pass the signal on. */
export function endTogether() {
  process.on('SIGINT', () => endWith(130));
  process.on('SIGTERM', () => endWith(143));
  process.on('SIGHUP', () => endWith(129));
  if (!process.env.npm_lifecycle_event) return;
  const parent = process.ppid;
  setInterval(() => process.ppid !== parent && endWith(143), 500).unref();
}
