import { StyleSheet } from 'react-native';

import { Button, type ButtonProps } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';

export function DeleteButton({ style, ...props }: ButtonProps) {
  return (
    <Button
      variant="Error"
      leftComponent={<Icons.Trash />}
      {...props}
      style={[styles.roomy, style]}
    />
  );
}

// The labels are long, and take two lines on a narrow phone.
const styles = StyleSheet.create({ roomy: { paddingVertical: 8 } });
