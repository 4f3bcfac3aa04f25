/** The first picture of a film, as a file of the phone. */
export interface FirstFrame {
  path: string;
  width: number;
  height: number;
}

/** Of a series, as the server sends it. */
export interface Episode {
  id: string;
  title: string;
  /** Server path of the film. */
  file: string;
  /** Where the user stopped, in seconds. */
  lastTime?: number;
}

/** What the player is given: an address alone, or something to study, which it tells the server the progress of. */
export interface Film {
  url: string;
  /** The lesson or the episode. */
  id?: string;
  /** "XXWK": a lesson of a course, "XXSP": an episode of a series. */
  type?: 'XXWK' | 'XXSP';
  title?: string;
  /** Address of a picture. */
  coverPicture?: string;
  /** Where to begin, in seconds. */
  lastTime?: number;
  /** All episodes of the series, to choose from. */
  videoList?: Episode[];
}

/** A learning summary in rich text, as far as the host's editor needs it. */
export interface RichSummary {
  id: string;
  theme: string;
  /** Id of its type, and the type's name. */
  type: string;
  typeName?: string;
  /** HTML, written by users. */
  content?: string;
  status: 'DRAFT' | 'RELEASE';
  files?: { fileName: string; filePath: string }[] | null;
  isShare?: boolean;
  orgId?: string | null;
}

/** What the editor of learning summaries is opened with. */
export type LearnEdit = { type: 'add'; data: '' } | { type: 'show'; data: RichSummary };

/** Operations of the native host that are called by name; records travel as JSON text. */
export interface Host {
  Splash: { hide(): void };
  RTModule: {
    /** {userId, userName, token, defaultUrl}; the host's own screens work with it. */
    RNUpdateUserMsg(userJson: string): void;
    /** {data: picture record or null}: what the launch screen shows next time. */
    RNStorageAdvert(pictureJson: string): void;
    RNOpenFile(address: string): void;
    /** A `Film`. */
    RNOpenVod(filmJson: string): void;
    /**
     * A `LearnEdit`: writes a new learning summary in rich text, or opens one. Of one without its `content` the editor
     * loads the rest; a whole record it only shows.
     */
    RNOpenLearnEdit(summaryJson: string): void;
    /** {url}: a page of its own, beside the app's. */
    RNOpenWebview(pageJson: string): void;
    /** Draws a view as it is shown, found by its `nativeID`, into a PNG of full quality, and answers the file's path. */
    PictureOfView(nativeID: string): Promise<string>;
    /** {filePath}: deletes such a file, if it is still there. */
    RNOpenRemoveCache(fileJson: string): void;
    /** Of a local film; fails when it can't be read. */
    FirstFrameWithVideoURL(address: string): Promise<FirstFrame>;
    /** {data: activity}: signs people in by their faces; an activity with `signType` "all" takes one after the other. */
    RNOpenFaceSignVC(activityJson: string): void;
    /** {url, title} */
    RNOpenLiveVideo(liveJson: string): void;
    /** {activityDetail}: a video meeting, with `joinType` "call" or "detail". */
    RNOpenCallMeeting(meetingJson: string): void;
    /** {appID, sysCode, merCode, merName, cerId, busiType, chl, dfType}: pays dues through the bank. */
    RNOpenPay(paymentJson: string): void;
    /** Reads the number of an identity card with the camera; `NativeEvent_IDCardScanEnd` brings it. */
    RNOpenIDCard(): void;
    /** {index, placeHolder}: asks for a text; `NativeEvent_ADInputAlertSure` brings it. */
    RNOpenADInputAlert(promptJson: string): void;
    /** The broadcast that the user speaks in. */
    RNOpenOnline(liveJson: string): void;
  };
  PermissionModule: { checkPermission(permission: string, mark: number): void };
  /** Opens a screen of the host by the name of its class. */
  Jump: { jump(className: string, paramsJson: string): void };
  DownloadApk: { download(address: string, mark: number): void };
  AssetsLoad: { isFileExist(address: string): boolean };
  RNMeasureText: { measure(options: { texts: string[]; width: number; fontSize: number }): Promise<number[]> };
}

/** What the host's screens tell the app. */
export type HostEvent =
  /** People were signed in by their faces. */
  | 'NativeEvent_FaceSignRefresh'
  /** An identity card was read; comes with {identity}. */
  | 'NativeEvent_IDCardScanEnd'
  /** A text was typed into the prompt; comes with {index, content}. */
  | 'NativeEvent_ADInputAlertSure'
  /** The player has come to the end of a film. */
  | 'NativeEvent_PlayEnd'
  /** A learning summary was saved in the editor. */
  | 'NativeEvent_LearnAddEnd'
  /** The user wants to see the portrait of the summary that the editor shows. */
  | 'NativeEvent_LookPortrait'
  /** The user wants to share it; comes with {theme, id}. */
  | 'NativeEvent_LearnShare';
