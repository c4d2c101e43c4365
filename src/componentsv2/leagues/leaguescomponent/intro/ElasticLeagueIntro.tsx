import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../../core/analytics';
import type { RootState } from '../../../../core/store';
import { useInsets } from '../../../../ui/hooks/useInsets';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { ScreenModal } from '../../../../ui/overlays/ScreenModal';
import { icons } from '../../../../ui/theme/icons';
import { palette } from '../../../../ui/theme/palette';
import { FirstSlide } from './FirstSlide';
import { GrowthSlide, growthSlides } from './GrowthSlide';

interface ElasticLeagueIntroProps {
  hideModal: () => void;
  /** Shows all slides and a close button. By default, there is only the first slide. */
  fromInfoModal?: boolean;
}

/** Explains elastic leagues, whose prize grows with each entry. */
export function ElasticLeagueIntro({ hideModal, fromInfoModal = false }: ElasticLeagueIntroProps) {
  const userId = useSelector(({ userReducer }: RootState) => userReducer.userData.id);
  const [height, setHeight] = useState(0);
  const [current, setCurrent] = useState(0);
  const { top } = useInsets();
  const last = growthSlides.length;

  const close = () => {
    if (!fromInfoModal) callAllEvents('elastic_intro_got_it', userId);
    else if (current === last) callAllEvents('elastic_info_slide_flow_complete', userId);
    else callAllEvents('elastic_info_slides_close', userId, { slideNumber: current });
    hideModal();
  };
  const updateSlide = (offset: number) => {
    const slide = Math.round(offset / height);
    if (slide === current) return;
    setCurrent(slide);
    callAllEvents('elastic_info_slides_swipe', userId, { slideNumber: slide });
  };

  return (
    <ScreenModal onBack={close}>
      <View
        aria-modal
        aria-label="Introduction"
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.window}
      >
        <Image
          source={require('../../../../imagesv2/leagues/elastic_intro_ground.svg')}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
        {height > 0 && (
          <ScrollView
            pagingEnabled
            scrollEnabled={fromInfoModal}
            showsVerticalScrollIndicator={false}
            // With more than 16 ms, Android drops the last event of a quick swipe.
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => updateSlide(nativeEvent.contentOffset.y)}
          >
            <View style={{ height }}>
              <FirstSlide onDone={fromInfoModal ? undefined : close} />
            </View>
            {fromInfoModal &&
              growthSlides.map((slide, index) => (
                <View key={slide.bubble} style={{ height }}>
                  {current === index + 1 && (
                    <GrowthSlide
                      {...slide}
                      number={index + 1}
                      onDone={index + 1 === last ? close : undefined}
                    />
                  )}
                </View>
              ))}
          </ScrollView>
        )}
        {fromInfoModal && (
          <View style={[styles.close, { top: top + 12 }]}>
            <IconButton width={44} height={44} accessibilityLabel="Close" onPress={close}>
              <Icon name={icons.close} width={32} height={32} />
            </IconButton>
          </View>
        )}
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: palette.background },
  close: { position: 'absolute', right: 12 },
});
