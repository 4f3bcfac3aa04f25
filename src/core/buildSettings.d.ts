/** What a build is made with. The file behind it is chosen by settings/index.js. */
declare module 'build-settings' {
  interface AppConfig {
    /** Base address of the customer's server; holds "REPLACE" in a build for no customer. */
    server: string;
    /** Address of the customer's messaging socket. */
    im: string;
    /**
     * Names each customer's server to the app: whoever can answer in its place gets every login. A real build needs an
     * https address here.
     */
    updateServer: string;
    /** Edition code. */
    goldMaster: string;
    appName: string;
    /** Customer number. */
    cid: string;
  }

  interface BuildSettings {
    /** Only "pro" is read by the app; the others serve other builds. */
    environments: { pro: AppConfig } & Record<string, AppConfig>;
    /** What "{local}" in the other fields stands for on a phone. Only samples have use for it: else an empty text. */
    localServer: string;
    /** Key and vector of the update server's codec, 16 characters each. */
    codec: { key: string; iv: string };
    reviewAccount: { userName: string; cid: string } | null;
    /** Server addresses that count as test environments. */
    testServers: string[];
    wechatAppId: string;
    /** By these the bank knows who collects dues through it: the merchant's system, code and name. */
    bankSysCode: string;
    bankMerchantCode: string;
    bankMerchantName: string;
    /** Customer whose menus never show the organisation check-up. */
    hideOrgConsultationCid: string;
    /** Edition code whose party-affairs tab has groups of its own. */
    specialEdition: string;
    /** Customer whose title and logo the sign-in page shows. */
    loginBrandCid: string;
    /** "-" and nine digits of 1 to 3: the taps on the version page that open the diagnostics. */
    diagnosticsCode: string;
    /** Package identifier of the app-store build. */
    appStoreId: string;
    /** Deployment keys of the two channels, and the key that packages must be signed with: without it the app takes none. */
    hotUpdate: { production: string; staging: string; publicKey: string };
    speech: { tokenUrl: string; textToAudioUrl: string; clientId: string; clientSecret: string };
    /**
     * The outside service that names the places around a position. `securityCode` belongs to the key: the SHA-1
     * fingerprint of the app's signing certificate, ";" and the package name.
     */
    mapService: { address: string; accessKey: string; securityCode: string };
    /** Class of the host's screen for the video calls of activities. */
    callScreen: string;
    /** URL scheme of the outside study app. */
    studyAppScheme: string;
    /** The lesson whose exam "@@studyJob/GET_EXAM" loads. */
    lessonOfExam: string;
    /** Shown on the sign-in page of sample builds only. */
    sampleHint?: string;
  }

  const settings: BuildSettings;
  export default settings;
  export type { AppConfig, BuildSettings };
}
