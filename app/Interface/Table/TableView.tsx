import type { ComponentProps } from 'react';
import { MainViewList } from '@/Interface/MainView';
import { arrangeChildren } from './arrangeChildren';

interface TableViewProps extends Omit<ComponentProps<typeof MainViewList>, 'table'> {
  /** On the ground of ordinary screens. */
  light?: boolean;
  /** Only arranges the children: no scrolling and no ground. */
  inline?: boolean;
}

/** The body of a settings-style screen. Rows that follow each other form a rounded section. */
export function TableView({ light, inline, children, ...props }: TableViewProps) {
  const arranged = arrangeChildren(children);
  if (inline) return arranged;
  return (
    <MainViewList
      table={!light}
      keyboardShouldPersistTaps="always"
      keyboardDistance={32}
      {...props}
    >
      {arranged}
    </MainViewList>
  );
}
