/* global ePub, JSZip, btts, send */
// The reader's page. It does nothing of its own accord: the app calls `receive`, a finger turns pages, `send` tells.
window.receive = (() => {
  const themes = {
    yellow: ['#000', '#fafade'],
    light: ['#000', '#fff'],
    green: ['#000', '#c5e6c5'],
    dark: ['#9e9e9e', '#212121'],
  };
  const viewer = document.getElementById('viewer');
  const cover = document.getElementById('cover');
  const toast = (content) => send('toast', { content });
  const after = (time) => new Promise((resolve) => setTimeout(resolve, time));

  let book;
  let view;
  /** What the view last said of the page that is shown. */
  let location;
  let menus = true;

  // ---- The reader's place ----

  /**
   * The spot in the text that the reader has come to, and its percentage as it was first told. Only turning pages moves
   * it: other letters, another window or the next opening show the page on which it lies then, and leave it alone.
   */
  let place;
  let percent;
  let isTurned = false;
  let isShown = false;
  let isCounted = false;

  function tellPlace() {
    if (!isCounted || !place) return;
    if (percent === undefined) percent = (book.locations.percentageFromCfi(place) * 100).toFixed(2);
    send('changePercent', { args: percent, place });
  }

  /**
   * One page after the other: the library never ends one that another overtakes, and tells of none after it. One that
   * can't be drawn doesn't end either: nothing waits long.
   */
  let drawn = Promise.resolve();
  function display(target, isAnew) {
    const shown = Promise.race([drawn, after(5000)]).then(() => {
      if (isAnew) view.clear();
      return view.display(target);
    });
    drawn = shown.catch(() => {});
    return shown;
  }

  let corrections = 0;
  const stay = () => {
    isTurned = false;
    corrections = 0;
  };
  function show(spot, itsPercent) {
    stay();
    place = spot;
    percent = itsPercent;
    return display(spot);
  }
  const spotAt = (fraction) => {
    const { locations } = book;
    const spot = new ePub.CFI(locations.cfiFromLocation(Math.round(Math.min(1, fraction) * locations.total)));
    spot.collapse(true);
    return spot.toString();
  };

  const textOf = ({ index }) => view.getContents().find(({ sectionIndex }) => sectionIndex === index);

  /** The first letter on a page. The library names the paragraph, which may begin on an earlier page. */
  function firstSpotOf({ index, cfi, displayed }) {
    const contents = textOf({ index });
    if (!contents) return cfi;
    const edge = (displayed.page - 1) * cover.clientWidth;
    const text = contents.document;
    const range = text.createRange();
    const walker = text.createTreeWalker(text.body, NodeFilter.SHOW_TEXT);
    for (let node = walker.nextNode(); node; node = walker.nextNode()) {
      const reachesPage = (letters) => {
        range.setStart(node, 0);
        range.setEnd(node, letters);
        return range.getBoundingClientRect().right > edge;
      };
      if (!node.data.trim() || !reachesPage(node.length)) continue;
      let before = 0;
      let reached = node.length;
      while (reached - before > 1) {
        const middle = (before + reached) >> 1;
        if (reachesPage(middle)) reached = middle;
        else before = middle;
      }
      range.setStart(node, before);
      range.collapse(true);
      return contents.cfiFromRange(range);
    }
    return cfi;
  }

  /** Whether the page that is shown is the one on which the reader's place lies. */
  function isPlaceShown() {
    const { index, displayed } = location.start;
    const contents = textOf({ index });
    if (!contents || new ePub.CFI(place).spinePos !== index) return false;
    const range = contents.range(place);
    if (!range) return true;
    const { startContainer: text, startOffset } = range;
    if (startOffset < (text.length || 0)) range.setEnd(text, startOffset + 1);
    const [letter] = range.getClientRects();
    return !letter || Math.floor(letter.left / cover.clientWidth) + 1 === displayed.page;
  }

  const isSamePage = (other) =>
    !!other &&
    other.start.index === location.start.index &&
    other.start.displayed.page === location.start.displayed.page;

  let check;
  /** Text that comes in before a page moves it when its size is known. The library sees to that, and tells nobody. */
  function lookAgain(wait) {
    clearTimeout(check);
    check = setTimeout(() => {
      const now = view.currentLocation();
      if (now && now.start && !isSamePage(now)) view.reportLocation();
      else if (wait < 1000) lookAgain(wait * 3);
    }, wait);
  }

  /** Under another page the book may have no size, and what the library says of its pages is nobody's doing. */
  let isCovered = false;

  let heard = () => {};
  function relocated(now) {
    if (isCovered && !turning) return undefined;
    location = now;
    heard();
    lookAgain(200); // not while the page comes in
    // When the phone was turned, the library goes to where the paragraph begins.
    if (!isTurned && place && corrections < 3 && !isPlaceShown()) {
      corrections += 1;
      return void display(place);
    }
    if (isTurned || !place) {
      place = firstSpotOf(now.start);
      percent = undefined;
    }
    if (now.atEnd) send('reachEnd');
    tellPlace();
    tellChapter();
    // Other letters and a turned phone draw the page anew, under the voice.
    if (isReading && (now.start.cfi !== readFrom || !readIn || !readIn.defaultView)) readBook();
    return undefined;
  }

  // ---- The contents ----

  /** Each entry of the contents in reading order: its address, the number of its section, and the heading it leads to. */
  let chapters = [];

  const decoded = (address) => {
    try {
      return decodeURI(address);
    } catch {
      return address; // a "%" that means itself
    }
  };

  /**
   * The table of contents, with the addresses by which the library knows the sections. It leaves them as they stand in
   * the book: relative to the folder of the contents. A heading that leads nowhere leads to what follows under it.
   */
  function addressed(entries) {
    const { navPath, ncxPath } = book.packaging;
    const contents = new URL(navPath || ncxPath || '', 'http://book/');
    return entries.map((entry) => {
      const subitems = addressed(entry.subitems || []);
      if (!entry.href) return { ...entry, subitems, href: subitems.length ? subitems[0].href : '' };
      const { pathname, hash } = new URL(entry.href, contents);
      const section = book.spine.get(decoded(pathname.slice(1)));
      return { ...entry, subitems, href: section ? section.href + hash : entry.href };
    });
  }

  const inOrder = (entries) =>
    entries.flatMap(({ href, subitems }) => {
      const [file, heading = ''] = href.split('#');
      const section = book.spine.get(decoded(file));
      return [...(section ? [{ href, index: section.index, heading: decoded(heading) }] : []), ...inOrder(subitems)];
    });

  /** Tells the last entry at or before the reader's place: chapters share a file, and run over several. */
  function tellChapter() {
    if (!place) return;
    const index = new ePub.CFI(place).spinePos;
    const contents = textOf({ index });
    const spot = contents && contents.range(place);
    const hasBegun = (chapter) => {
      if (chapter.index !== index || !chapter.heading) return chapter.index <= index;
      const heading = contents && contents.document.getElementById(chapter.heading);
      const after = Node.DOCUMENT_POSITION_FOLLOWING;
      return !heading || !spot || !!(heading.compareDocumentPosition(spot.startContainer) & after);
    };
    const open = chapters
      .filter(hasBegun)
      .reduce((last, chapter) => (last && last.index > chapter.index ? last : chapter), undefined);
    send('sectionChange', { args: (open || book.spine.get(index)).href });
  }

  /** A heading in the middle of a page is the reader's place when it was chosen, and not what stands above it. */
  async function showChapter(href) {
    isTurned = true;
    await display(decoded(href)); // as it stands in the book, the library would not find the first one
    const chapter = chapters.find((one) => one.href === href);
    const contents = chapter && textOf(chapter);
    const heading = contents && contents.document.getElementById(chapter.heading);
    if (!heading) return;
    const walker = contents.document.createTreeWalker(contents.document.body, NodeFilter.SHOW_TEXT);
    walker.currentNode = heading;
    let text = walker.nextNode();
    while (text && !text.data.trim()) text = walker.nextNode();
    if (!text) return;
    const range = contents.document.createRange();
    range.setStart(text, 0);
    range.collapse(true);
    stay();
    place = contents.cfiFromRange(range);
    percent = undefined;
    view.reportLocation();
  }

  // ---- Opening ----

  const broken = () => send('broken');

  /** A file that doesn't come may well be whole: the page was left, or the phone has no time for its server. */
  async function fetchFile(url) {
    try {
      const reply = await fetch(url);
      if (!reply.ok) throw new Error(reply.status);
      return await reply.arrayBuffer();
    } catch (error) {
      send('notFetched');
      throw error;
    }
  }

  async function open({ url, theme, fontSize }) {
    const file = await fetchFile(url);
    try {
      // The library says nothing of a damaged file.
      const parts = await JSZip.loadAsync(file);
      if (!parts.file('META-INF/container.xml')) throw new Error('No book');
      book = ePub();
      book.locations.pause = 0;
      book.on('openFailed', broken);
      await book.open(file, 'binary');
    } catch (error) {
      broken();
      throw error;
    }
    addEventListener('unload', () => book.destroy());
    view = book.renderTo(viewer, {
      manager: 'continuous',
      flow: 'paginated',
      spread: 'none',
      width: '100%',
      height: '100%',
    });
    view.on('relocated', relocated);
    addEventListener('resize', stay);
    book.loaded.navigation.then((navigation) => {
      const toc = addressed(navigation.toc);
      chapters = inOrder(toc);
      send('category', { args: { toc } });
      tellChapter();
    });
    view.themes.default({ '*': { color: 'inherit !important', 'background-color': 'transparent !important' } });
    changeTheme(theme);
    sizeLetters(fontSize);
  }

  async function count() {
    await book.locations.generate(150);
    send('webLocations', { args: book.locations.save() });
  }

  /** Begins at the very spot if it is known, else at the percentage. */
  async function showPage({ loc, percent: fraction, place: spot }) {
    await book.ready;
    // The library looks for a place before it sizes the letters.
    book.spine.hooks.serialize.register((_text, section) => {
      section.output = section.output.replace(/<\/head>/i, `<style>html body{font-size:${letters}px}</style></head>`);
    });
    if (loc) {
      try {
        book.locations.load(JSON.parse(loc));
      } catch {
        // counted anew
      }
    }
    const known = fraction ? (fraction * 100).toFixed(2) : undefined;
    if (!book.locations.length() && fraction && !spot) await count();
    isShown = true;
    const target = spot || (fraction ? spotAt(fraction) : undefined);
    try {
      await (target ? show(target, known) : display());
    } catch {
      place = undefined;
      await display();
    }
    if (!book.locations.length()) {
      await after(1000);
      await count();
    }
    isCounted = true;
    send('webLocationsLoaded');
    tellPlace();
  }

  function changeTheme(name) {
    const [color, ground] = themes[name] || themes.yellow;
    document.body.style.background = ground;
    view.themes.override('color', color, true);
    view.themes.override('background', ground, true);
  }

  let letters;
  function sizeLetters(size) {
    letters = size;
    view.themes.fontSize(`${size}px`);
  }
  function changeFont(size) {
    sizeLetters(size);
    return redraw(); // the pages that are there were divided for other letters
  }
  /** Draws the pages around the reader's place anew. */
  function redraw() {
    if (!isShown) return undefined;
    stay();
    return display(place, true);
  }

  function changeProgress(value) {
    toast(`当前进度：${value}%`);
    return show(spotAt(value / 100), Number(value).toFixed(2));
  }

  async function coverUp(covered) {
    isCovered = covered;
    await turning;
    if (!isCovered) await redraw();
  }

  // ---- Turning pages ----

  let turning;
  async function move(way) {
    isTurned = true;
    const from = location;
    try {
      await (way > 0 ? view.next() : view.prev());
      if (viewer.animate) {
        viewer.animate([{ transform: `translateX(${way * 100}%)` }, { transform: 'none' }], {
          duration: 180,
          easing: 'ease-out',
        });
      }
      // Of a page that is still being drawn the library says nothing, or tells of the one before.
      for (let round = 0; round < 10 && isSamePage(from); round++) {
        await Promise.race([after(100), new Promise((resolve) => (heard = resolve))]);
        if (isSamePage(from)) view.reportLocation();
      }
    } catch {
      // The page stays.
    }
    turning = undefined;
  }
  function turn(way) {
    if (!turning && view) turning = move(way);
  }
  function goPre() {
    if (location && location.atStart) toast('这是第一页');
    else turn(-1);
  }
  function goNext() {
    if (!location || !location.atEnd) return turn(1);
    if (isReading) {
      stopRead();
      send('unread');
    }
    return toast('已到最后一页');
  }

  function showMenus(shown) {
    menus = shown;
    send('showCenter', { value: shown });
  }

  let finger;
  const shift = (by) => {
    viewer.style.transform = by ? `translateX(${by}px)` : '';
  };
  cover.addEventListener('pointerdown', ({ pointerId, clientX }) => {
    if (finger) return;
    finger = { pointerId, from: clientX };
    cover.setPointerCapture(pointerId);
  });
  cover.addEventListener('pointermove', ({ pointerId, clientX }) => {
    if (!finger || finger.pointerId !== pointerId || menus) return;
    const by = clientX - finger.from;
    const { page, total } = location ? location.start.displayed : {};
    if (location && ((page === total && by < 0) || (page === 1 && by > 0))) return;
    shift(by);
  });
  cover.addEventListener('pointercancel', () => {
    finger = undefined;
    shift(0);
  });
  cover.addEventListener('pointerup', ({ pointerId, clientX }) => {
    if (!finger || finger.pointerId !== pointerId) return;
    const { from } = finger;
    const by = clientX - from;
    const width = cover.clientWidth;
    finger = undefined;
    shift(0);
    const isTap = Math.abs(by) < 10;
    if (menus) showMenus(false);
    else if (by > 10 || (isTap && from < 0.2 * width)) goPre();
    else if (by < -10 || (isTap && from > 0.8 * width)) goNext();
    else showMenus(true);
  });

  // ---- Reading aloud ----

  let speech;
  let isReading = false;
  let isAwaited = false;
  let readFrom;
  let readIn;
  let stopVoice = () => {};
  let marks;

  function unmark() {
    if (marks) marks.remove();
    marks = undefined;
  }
  /** Lies over the text: elements around it would change the places that are counted in it. */
  function mark({ range }) {
    unmark();
    const { ownerDocument } = range.startContainer;
    marks = ownerDocument.createElement('div');
    marks.style.cssText = 'position:absolute;top:0;left:0;pointer-events:none';
    ownerDocument.body.append(marks);
    const origin = marks.getBoundingClientRect();
    for (const { left, top, width, height } of range.getClientRects()) {
      const line = ownerDocument.createElement('div');
      line.className = 'searchResult';
      line.style.cssText = `position:absolute;left:${left - origin.left}px;top:${top - origin.top}px;width:${width}px;height:${height}px`;
      line.style.setProperty('background-color', 'rgba(255, 214, 0, 0.4)', 'important');
      marks.append(line);
    }
  }

  /** The sentences on the page that is shown; of those that run over its edges, the part on it. */
  function* pieces() {
    const text = readIn;
    if (!text) return;
    const width = cover.clientWidth;
    const first = (location.start.displayed.page - 1) * width;
    const isOnPage = (range) => {
      const { left, right } = range.getBoundingClientRect();
      return right > first && left < first + width;
    };
    const walker = text.createTreeWalker(text.body, NodeFilter.SHOW_TEXT);
    for (let node = walker.nextNode(); node; node = walker.nextNode()) {
      const phrase = /[^，。\s]+[，。]*/g; // a loop of its own: web views learnt matchAll later than the rest
      for (let found = phrase.exec(node.data); found; found = phrase.exec(node.data)) {
        const { 0: words, index } = found;
        const range = text.createRange();
        const select = (from, to) => {
          range.setStart(node, index + from);
          range.setEnd(node, index + to);
          return isOnPage(range);
        };
        if (!select(0, words.length)) continue;
        let from = 0;
        let to = words.length;
        while (from < to - 1 && !select(from, from + 1)) from++;
        while (to > from + 1 && !select(to - 1, to)) to--;
        select(from, to);
        const piece = words.slice(from, to);
        if (/[^\p{P}\s]/u.test(piece)) yield { text: piece, range };
      }
    }
  }

  function readBook() {
    if (!speech) return void send('noToken');
    isReading = true;
    if (!location) return undefined; // begins with the first page
    readFrom = location.start.cfi;
    readIn = (textOf(location.start) || {}).document;
    const page = pieces();
    stopVoice = btts({
      ...speech,
      volume: 0.3,
      nextText: () => page.next().value,
      onSentence(piece) {
        if (isAwaited) send('preparedReading');
        isAwaited = false;
        mark(piece);
      },
      onStop(error) {
        unmark();
        // A page without words ends while it is still being turned to.
        if (!error) return Promise.resolve(turning).then(() => isReading && goNext());
        stopRead();
        return send('unread', { args: error.message });
      },
    });
    return undefined;
  }
  function stopRead() {
    isReading = false;
    isAwaited = false;
    stopVoice();
    unmark();
  }

  // ---- What the app says ----

  let opened = Promise.resolve();
  const onceOpen =
    (act) =>
    ({ args }) =>
      opened.then(() => act(args));
  const orders = {
    loadss({ params }) {
      opened = open(params);
      return opened;
    },
    locations: ({ params }) => opened.then(() => showPage(params)),
    category: onceOpen(showChapter),
    changeProgress: onceOpen(changeProgress),
    changeTheme: onceOpen(changeTheme),
    changeFont: onceOpen(changeFont),
    cover: onceOpen(coverUp),
    hiddenBottom() {
      menus = false;
    },
    token({ args, url }) {
      speech = { token: args, url };
    },
    read() {
      isAwaited = true;
      readBook();
    },
    unread: stopRead,
  };
  return (order) => {
    const act = orders[order.method];
    if (act) Promise.resolve(act(order)).catch((error) => send('log', { value: String(error) }));
  };
})();
