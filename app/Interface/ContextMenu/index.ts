export { ContextMenu, type ContextMenuProps } from './ContextMenu';
export {
  ContextMenuItem,
  ContextMenuSection,
  ContextMenuSeparator,
  type ContextMenuEntryProps,
  type ContextMenuItemProps,
} from './entries';
