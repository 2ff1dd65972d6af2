import { configureStore } from '@reduxjs/toolkit';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { authReducer, initAuthSuccess } from '@/data/accounts/auth/authSlice';
import type { UserRecord } from '@/data/accounts/userRecords';
import { appActivityReducer } from '@/core/activity/appActivitySlice';
import { EButtonSize } from '@/shared/share/EButtonSize';
import { EShareMode } from '@/data/content/records/shareMode';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Button } from '@/ui/buttons/Button';
import { modalControllerReducer } from '@/ui/modal/modalControllerSlice';
import { colors } from '@/ui/theme/theme';
import { CreatorsName } from './control_panel/CreatorsName';
import { CopyButton, PreviewDeleteButton, ShareButton } from './control_panel/panelButtons';
import { PreviewControlPanel } from './control_panel/PreviewControlPanel';
import { StatisticsButton } from './control_panel/StatisticsButton';
import { SwipePage } from './control_panel/SwipePage';
import { sharePanelReducer } from '@/data/sharing/sharePanelSlice';
import { ShareSection } from '@/shared/share/share_section/ShareSection';

const ME = 1;
const nothing = () => undefined;
const vesk = { id: 7, vesk_preview: 70, owner: ME, sharing_mode: EShareMode.ANYONE } as VeskRecord;
const somebodys = { ...vesk, owner: 2, sharing_mode: EShareMode.NO_ONE };
const subject = 'Fitting a rucksack';

/** Of a member whose organization works with Teams. */
function createStore() {
  const store = configureStore({
    reducer: {
      auth: authReducer,
      appActivity: appActivityReducer,
      sharePanel: sharePanelReducer,
      modalController: modalControllerReducer,
    },
  });
  const organizations = [{ id: 12, name: 'Quillfern', is_creator: true, is_teams_related: true }];
  const user = { id: ME, organizations } as UserRecord;
  store.dispatch(initAuthSuccess({ user, isSignup: false }));
  return store;
}

const preview = () => (
  <Button text="Preview" border={colors.primaryBlue} onPress={nothing} style={{ width: 150 }} />
);

function Examples() {
  const [store] = useState(createStore);
  return (
    <Provider store={store}>
      <Example name="ShareSection">
        <ShareSection shareData={vesk} subject={subject} />
      </Example>
      <Example name="ShareSection with a button of its screen">
        <ShareSection shareData={vesk} subject={subject} leftButtonComponent={preview} />
      </Example>
      <Example name="ShareSection, small, of somebody else">
        <ShareSection shareData={somebodys} subject={subject} buttonSize={EButtonSize.SMALL} />
      </Example>
      <Example name="ShareSection, disabled">
        <ShareSection shareData={vesk} subject={subject} disabled />
      </Example>
      <Example name="PreviewControlPanel" tinted stacked>
        <PreviewControlPanel onClose={nothing}>
          <SwipePage>
            <StatisticsButton
              onPress={nothing}
              isDashboard={false}
              watched={35}
              participants={null}
            />
            <ShareButton onPress={nothing} />
            <ShareButton disabled />
          </SwipePage>
          <SwipePage>
            <CopyButton onPress={nothing} />
            <PreviewDeleteButton onPress={nothing} />
          </SwipePage>
        </PreviewControlPanel>
        <CreatorsName isVeskPreview name="Ana Oldenfell" />
      </Example>
    </Provider>
  );
}

export const sharingGallery: GallerySection = { title: 'Sharing', Examples };
