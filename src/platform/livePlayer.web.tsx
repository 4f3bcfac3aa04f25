import { useState } from 'react';
import { Text, View, type ViewProps } from 'react-native';

/** What a browser can play of a stream; of the rest it says so. */
export function LivePlayer({ url, style }: ViewProps & { url: string }) {
  const [failed, setFailed] = useState(false);
  return (
    <View style={style}>
      {failed ? (
        <Text style={{ color: '#fff', textAlign: 'center' }}>浏览器无法播放该直播</Text>
      ) : (
        <video
          src={url}
          autoPlay
          muted
          controls
          playsInline
          onError={() => setFailed(true)}
          style={{ width: '100%', height: '100%' }}
        />
      )}
    </View>
  );
}
