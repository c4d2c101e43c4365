import { Image } from 'expo-image';
import { useState } from 'react';

import type { Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Body, Header, Left, Right, Title } from '../../ui/layout/Header';
import { HelpButton } from '../../ui/layout/HelpButton';
import { Screen } from '../../ui/layout/Screen';
import { TextView } from '../../ui/TextView';
import { miscIcons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { SubmitAadharVerification } from './aadhaar/SubmitAadharVerification';
import { CardCamera, cardSize, textShadow } from './photo/CardCamera';

/** Takes a photo of an Aadhaar card and verifies it. */
export function KycAadharCamera(props: AppScreenProps<Routes['KycAadharCamera']>) {
  const { navigation, actions, userReducer } = props;
  const [photo, setPhoto] = useState(navigation.state.params?.images);

  return (
    <Screen
      onBack={navigation.goBack}
      header={
        <Header>
          <Left>
            <IconButton
              accessibilityLabel="Close"
              width={50}
              height={50}
              onPress={navigation.goBack}
            >
              <Icon name={miscIcons.close} width={24} height={24} />
            </IconButton>
          </Left>
          <Body>
            <Title customStyle={{ textAlign: 'left' }}>Verify Aadhaar</Title>
          </Body>
          <Right>
            <HelpButton />
          </Right>
        </Header>
      }
    >
      {photo?.image ? (
        <SubmitAadharVerification
          image={photo.image}
          onRetake={() => setPhoto(undefined)}
          onGoBack={navigation.goBack}
          // Also closes the screen below, which is `KycAadhaar`.
          onVerified={() => navigation.pop(2)}
        />
      ) : (
        <CardCamera
          userId={userReducer.userData.id}
          actions={actions}
          crop={{ title: 'AADHAAR', size: cardSize }}
          frame={{ color: palette.secondary, width: 0.9 }}
          events={{ shot: 'Kyc_pan_camera', pick: 'Kyc_pan_imagepick' }}
          hasGalleryIcon
          hint={
            <>
              <Image
                source={require('../../imagesv2/kyc/aadhaar-front.svg')}
                contentFit="contain"
                style={{ width: 60, height: 35 }}
              />
              <TextView h3 style={[textShadow, { color: palette.secondary }]}>
                Aadhaar Card Front
              </TextView>
              <TextView small align="center" lineHeight={20} style={textShadow}>
                Please take a picture of the front side of your Aadhaar card and ensure that it is
                within frame.
              </TextView>
            </>
          }
          onPhoto={setPhoto}
          onRefused={navigation.goBack}
        />
      )}
    </Screen>
  );
}
