/*
 * Registers the routes of the `shared` area and declares the params that go with them. The call to
 * `defineArea` runs when this module is imported, while the `declare module` block adds the same
 * names to `Routes`, where the page files find their params by route name. Both lists are written
 * by hand, so a route has to be added, renamed or removed in the two of them together. The screens
 * sit behind `require` calls inside functions, so importing this module doesn't by itself evaluate
 * them.
 */
import type { AttachmentParams } from '~/component/attachments/AttachmentPage';
import { page } from '~/component/lazyPage';
import type { AccordionNode, SELECTMODE } from '~/component/lists/AccordionSelectList';
import type { GroupPickerParams } from '~/component/pickers/GroupPicker';
import type { PersonPickerParams } from '~/component/pickers/PersonPicker';
import type { PersonSelectParams } from '~/component/pickers/PersonSelect';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import { discussSlices } from '~/service/comments/discussNum';
import type { LongTextParams } from './pages/ModalInputPage';
import type { TaskAttachmentParams } from './pages/ModalUploadFilePageV2';
import type { MeasureParams } from './pages/RectifierDetail';

const whole = true; // these pages draw under the phone's bars too

/** Pages that many areas open: pickers, attachments, long texts, pictures, comments. */
defineArea('shared', {
  pages: {
    CMSDiscussPage: page(() => require('./pages/CMSDiscussPage'), titleOr('评论列表'), whole),
    ImageViewer: page(() => require('./pages/ImageViewer'), '查看图片', whole),
  },
  modals: {
    LGImageViewer: page(() => require('./pages/LGImageViewer'), undefined, whole),
    ModalUploadFilePage: page(() => require('./pages/ModalUploadFilePage'), undefined, whole),
    ModalUploadFilePageV2: page(() => require('./pages/ModalUploadFilePageV2'), undefined, whole),
    SelectDocuments: page(() => require('./pages/SelectDocuments'), undefined, whole),
    ModalInputPage: page(() => require('./pages/ModalInputPage'), undefined, whole),
    RectifierDetail: page(() => require('./pages/RectifierDetail'), undefined, whole),
    NewPersonSelect: page(() => require('./pages/NewPersonSelect'), undefined, whole),
    NewAddPerson: page(() => require('./pages/NewAddPerson'), undefined, whole),
    NewAddGroup: page(() => require('./pages/NewAddGroup'), undefined, whole),
    NewAddPartyGroup: page(() => require('./pages/NewAddPartyGroup'), undefined, whole),
    NewAddParty: page(() => require('./pages/NewAddParty'), undefined, whole),
  },
  slices: discussSlices,
});

/**
 * Passed on so that an opener can take the type from the area and needn't import from the page's
 * own file.
 */
export type { TaskAttachmentParams };

/**
 * Everything is optional: `NewAddParty` starts from an empty choice without `selectedParty`, and
 * finishing does nothing here without `selectParty`.
 */
export interface OrganisationPickerParams {
  selectedParty?: AccordionNode[];
  selectMode?: SELECTMODE;
  /**
   * Gets a list in the single mode too, with one node in it.
   */
  selectParty?: (chosen: AccordionNode[]) => void;
}

declare module '~/navigation/routes' {
  // TypeScript merges this with the other declarations of `Routes`, so a name used here can't
  // stand elsewhere with another type.
  interface Routes {
    CMSDiscussPage: { id?: string; title?: string; type: string };
    /** Shows the pictures that the store holds under `imageViewerData`. */
    ImageViewer: NoParams;
    /**
     * Takes its pictures from the params, where `ImageViewer` reads them from the store.
     */
    LGImageViewer: {
      images?: { url: string }[];
      /** The picture shown first. */
      index?: number;
    };
    ModalUploadFilePage: AttachmentParams;
    ModalUploadFilePageV2: TaskAttachmentParams;
    SelectDocuments: NoParams;
    ModalInputPage: LongTextParams;
    RectifierDetail: MeasureParams;
    NewPersonSelect: PersonSelectParams;
    NewAddPerson: PersonPickerParams & { activityId?: string };
    NewAddGroup: GroupPickerParams;
    NewAddPartyGroup: GroupPickerParams;
    NewAddParty: OrganisationPickerParams;
  }
}
