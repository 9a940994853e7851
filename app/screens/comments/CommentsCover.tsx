import { Comments, type CommentsProps, type Cover } from './Comments';

/** An item and its comments under a cover picture. Its route takes the option `headerShown: false`. */
export function CommentsCover({
  title,
  subtitle,
  leftComponent,
  rightComponent,
  backAction,
  coverImage,
  placeholderImage,
  ...props
}: Omit<CommentsProps, 'cover'> & Cover) {
  const header = { title, subtitle, leftComponent, rightComponent, backAction };
  const picture = { coverImage, placeholderImage };
  return <Comments {...props} cover={{ ...header, ...picture }} />;
}
