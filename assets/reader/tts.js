// The speech client of every page of ours that reads aloud.
window.btts = (() => {
  /** One for all texts: a browser that lets it play once lets it play on. */
  const voice = new Audio();
  /** So many letters are fetched before they are heard, some ten seconds: a slow answer leaves no gap then. */
  const ahead = 40;
  const patience = 10000;
  let stopLast = () => {};

  function ask(url, token, text) {
    const request = new XMLHttpRequest();
    const form = { tex: text, tok: token, cuid: token, ctp: 1, lan: 'zh', spd: 5, pit: 5, vol: 15, per: 3 };
    const sound = new Promise((resolve, reject) => {
      request.onloadend = () => {
        const { status, response } = request;
        if (status === 200 && response.type.startsWith('audio/')) resolve(response);
        else reject(new Error(status ? '语音合成失败，请稍后重试' : 'Network request failed'));
      };
    });
    sound.catch(() => {}); // told when its turn comes
    request.open('POST', url);
    request.setRequestHeader('content-type', 'application/x-www-form-urlencoded');
    request.responseType = 'blob';
    request.timeout = patience;
    request.send(
      Object.entries(form)
        .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
        .join('&'),
    );
    return { request, sound };
  }

  const play = (sound) =>
    new Promise((resolve, reject) => {
      voice.onended = resolve;
      voice.onerror = () => reject(new Error('语音播放失败'));
      URL.revokeObjectURL(voice.src);
      voice.src = URL.createObjectURL(sound);
      voice.play().catch(voice.onerror);
    });

  /**
   * Reads texts aloud, one after the other, in place of what was read before. Answers what stops it at once.
   * - `url`, `token`: the service that speaks them, and the login there
   * - `volume`: from 0 to 1
   * - `nextText()`: a record with the next `text`, or nothing when there is none. It is asked ahead of the voice
   * - `onSentence(record)`: that text begins to be heard
   * - `onStop(error)`: all has been read, or the service failed; not told when it was stopped
   */
  return ({ url, token, volume = 1, nextText, onSentence = () => {}, onStop }) => {
    stopLast();
    let stopped = false;
    const coming = [];
    const stop = () => {
      if (stopped) return;
      stopped = true;
      voice.pause();
      for (const { request } of coming) request.abort();
    };
    stopLast = stop;
    voice.volume = volume;

    const fetchUpTo = (letters) => {
      while (!stopped && coming.reduce((sum, { record }) => sum + record.text.length, 0) < letters) {
        const record = nextText();
        if (!record) return;
        coming.push({ record, ...ask(url, token, record.text) });
      }
    };
    const read = async () => {
      // The first one has the line to itself.
      for (fetchUpTo(1); !stopped && coming.length; fetchUpTo(1)) {
        const sound = await coming[0].sound;
        if (stopped) return;
        const { record } = coming.shift();
        fetchUpTo(ahead);
        onSentence(record);
        await play(sound);
      }
    };
    const end = (error) => {
      if (stopped) return;
      stop();
      onStop(error);
    };
    read().then(() => end(), end);
    return stop;
  };
})();
