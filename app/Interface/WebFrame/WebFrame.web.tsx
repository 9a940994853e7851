/*
 * Shows a page in a sandboxed iframe and reports when it has loaded. Without a greeting, the
 * iframe's own load event is passed on; with one, an effect keeps posting it until the page
 * answers.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebFrameProps } from './types';

const GREETING_INTERVAL = 250;
const LINKS = 'allow-popups allow-popups-to-escape-sandbox';

function sandboxFor(uri: string, scripts?: boolean) {
  if (!scripts) return LINKS;
  // A page of the app's own origin could use that origin to take its sandbox off.
  const isForeign = new URL(uri, location.href).origin !== location.origin;
  // A relative address such as "/help" resolves to the app's origin, so its page may run scripts
  // but is treated as having no origin.
  return `${LINKS} allow-scripts${isForeign ? ' allow-same-origin' : ''}`;
}

/** A web page inside a screen, in a frame that can neither read nor leave the app. */
export function WebFrame({ uri, title, scripts, greeting, onLoad, style }: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // Calls the latest `onLoad` without making it a dependency, which would restart the greeting.
  const reportLoaded = useEffectEvent(() => onLoad?.());

  useEffect(() => {
    if (greeting === undefined) return;
    const greet = () => frame.current?.contentWindow?.postMessage(greeting, '*');
    const timer = setInterval(greet, GREETING_INTERVAL);
    function stop() {
      clearInterval(timer);
      window.removeEventListener('message', listen);
    }
    function listen({ source }: MessageEvent) {
      // Other windows and frames can post messages here too; just this frame's answer counts.
      if (source !== frame.current?.contentWindow) return;
      // Stopping first means that further messages don't report again.
      stop();
      reportLoaded();
    }
    window.addEventListener('message', listen);
    return stop;
  }, [uri, greeting]);

  return (
    <View style={[styles.box, style]}>
      <iframe
        ref={frame}
        src={uri}
        title={title}
        sandbox={sandboxFor(uri, scripts)}
        allow={scripts ? 'autoplay; encrypted-media; fullscreen; picture-in-picture' : undefined}
        referrerPolicy="strict-origin-when-cross-origin"
        onLoad={greeting === undefined ? onLoad : undefined}
        style={{ flex: 1, width: '100%', minHeight: 0, border: 0 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1 } });
