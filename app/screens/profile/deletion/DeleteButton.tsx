import { Button, type ButtonProps } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';

export function DeleteButton(props: ButtonProps) {
  return <Button variant="Error" leftComponent={<Icons.Trash />} {...props} />;
}
