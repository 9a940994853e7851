import { Camera, CameraView, type PermissionResponse } from 'expo-camera';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { openAppSettings } from '@/api';
import { useIsMounted, useMount } from '@/hooks';
import { sleep } from '@/utils';

import type { ScannerProps } from './scannerProps';

export const hasTorch = true;

/** Lets the person change their mind: the phone asks only once, and then its settings decide. */
export async function offerCamera() {
  const { granted, canAskAgain } = await Camera.getCameraPermissionsAsync();
  if (!granted && !canAskAgain) await openAppSettings();
}

async function mayUseCamera() {
  const isGranted = ({ granted }: PermissionResponse) => granted;
  if (isGranted(await Camera.getCameraPermissionsAsync())) return true;
  await Camera.requestCameraPermissionsAsync();
  // The phone's question is still leaving.
  await sleep(100);
  return isGranted(await Camera.getCameraPermissionsAsync());
}

/** The picture of the phone's back camera, which reads QR codes by itself. */
export function Scanner({ active, isTorchOn, onCode, onNoCamera }: ScannerProps) {
  const [isAllowed, setAllowed] = useState(false);
  const isMounted = useIsMounted();
  useMount(() => {
    void mayUseCamera().then((allowed) => {
      if (!isMounted()) return;
      if (allowed) setAllowed(true);
      else onNoCamera();
    });
  });

  if (!isAllowed) return null;
  return (
    <CameraView
      enableTorch={isTorchOn}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={active ? ({ data }) => onCode(data) : undefined}
      onMountError={onNoCamera}
      style={StyleSheet.absoluteFill}
    />
  );
}
