import { createEmitter } from './createEmitter';
import { shareTextFile } from './shareTextFile';

export type LogLevel = 'debug' | 'info' | 'warn' | 'error';

export interface LogEntry {
  level: LogLevel;
  tag: string;
  message: string;
  values: unknown[];
}

const MAX_ENTRIES = 5000;
const MAX_VALUE_LENGTH = 2000;
const SECRET_FIELD = /token|secret|password|authorization|api_?key|^resume$/i;

const logged = createEmitter<[LogEntry]>();
const recordingChanged = createEmitter<[recording: boolean]>();

let recording = false;
let lines: string[] = [];

function readable(key: string, value: unknown) {
  if (SECRET_FIELD.test(key) && typeof value === 'string') return '[hidden]';
  return value instanceof Error ? { ...value, name: value.name, message: value.message } : value;
}

function describe(value: unknown) {
  try {
    const text = typeof value === 'string' ? value : JSON.stringify(value, readable);
    return String(text).slice(0, MAX_VALUE_LENGTH);
  } catch {
    return '[not printable]';
  }
}

const logAt =
  (level: LogLevel) =>
  (tag: string, message: string, ...values: unknown[]) => {
    if (recording) {
      const head = `${new Date().toISOString()} ${level.toUpperCase()} [${tag}] ${message}`;
      lines.push([head, ...values.map(describe)].join(' '));
      if (lines.length > MAX_ENTRIES) lines.shift();
    }
    logged.emit({ level, tag, message, values });
  };

function setRecording(next: boolean) {
  recording = next;
  recordingChanged.emit(next);
}

/** The tagged logger. Testers record what it is told and export that as a file. */
export const VerboseLog = {
  debug: logAt('debug'),
  info: logAt('info'),
  /** For what is to be expected now and then, such as a lost connection. Never reported. */
  warn: logAt('warn'),
  error: logAt('error'),

  /** Hears every entry, recorded or not: the console and error reporting hang on this. */
  onEntry: logged.subscribe,

  isRecording: () => recording,
  onRecordingChange: recordingChanged.subscribe,
  startRecording() {
    lines = [];
    setRecording(true);
  },
  stopRecording: () => setRecording(false),
  getRecordingStats: () => ({ totalLogs: lines.length }),
  clearLogs() {
    lines = [];
  },
  exportLogs() {
    const time = new Date().toISOString().slice(0, 19).replaceAll(':', '-');
    return shareTextFile(`tuvo-logs-${time}.txt`, lines.join('\n'));
  },
};
