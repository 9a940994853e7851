export interface ScannerProps {
  /** While false no code is read. */
  active: boolean;
  isTorchOn: boolean;
  onCode: (text: string) => void;
  /** Told when there is no camera that the app may use. */
  onNoCamera: () => void;
}
