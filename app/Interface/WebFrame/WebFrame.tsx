import { StyleSheet } from 'react-native';
import { WebView, type WebViewNavigation } from 'react-native-webview';
import { appSettings } from '@/core/base/config';
import { External } from '@/navigation';
import type { WebFrameProps } from './types';

const hostOf = (address: string) => /^https?:\/\/([^/?#]*)/.exec(address)?.[1];

/** A web page inside a screen. Links that lead away from its host open as any other link does. */
export function WebFrame({ uri, title, scripts = false, onLoad, onError, style }: WebFrameProps) {
  function staysInside({ url, isTopFrame }: WebViewNavigation & { isTopFrame?: boolean }) {
    if (isTopFrame === false || hostOf(url) === hostOf(uri)) return true;
    External.url(url);
    return false;
  }

  return (
    <WebView
      aria-label={title}
      // Video services refuse to play for a page that doesn't say where it is shown.
      source={{ uri, headers: { Referer: appSettings.webApp } }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={staysInside}
      onOpenWindow={(event) => External.url(event.nativeEvent.targetUrl)}
      javaScriptEnabled={scripts}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={!scripts}
      onLoad={onLoad}
      onError={onError}
      onHttpError={onError}
      containerStyle={style}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
