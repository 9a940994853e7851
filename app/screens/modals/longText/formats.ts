export const FORMATS = [
  'bold',
  'italic',
  'underline',
  'strike',
  'bullet_list',
  'ordered_list',
  'paragraph',
  'heading',
  'subheading',
  'link',
] as const;

export type Format = (typeof FORMATS)[number];

/** What holds where the caret stands. */
export interface Caret {
  formats: Format[];
  href?: string;
}

/** The address of a link as typed, completed; nothing for what is no web, mail or phone address. */
export function linkTarget(typed: string) {
  const address = typed.trim();
  if (/^(https?:\/\/|mailto:|tel:)\S+$/i.test(address)) return address;
  if (/^[^\s@:/]+@[^\s@:/]+\.[^\s@:/]+$/.test(address)) return `mailto:${address}`;
  return /^[^\s@:/]+\.[^\s@:/]+(:\d+)?(\/\S*)?$/.test(address) ? `https://${address}` : undefined;
}
