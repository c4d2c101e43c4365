/*
 * Shows the text components in their variants, for comparison by eye. The first sample repeats one
 * phrase in each size and weight, with the variant's name in front. The second covers truncation,
 * decoration, capitals and alignment, and the last one a running text. It is static markup without
 * state or handlers.
 */
import { palette } from '../../ui/theme/palette';
import { MarqueeText, TextView } from '../../ui/UiKit';
import { Sample, Section } from './Section';

/**
 * One text for all three truncating variants, so that the number of lines is what differs between
 * them. It must stay longer than three lines on a wide screen, or truncate3 has nothing to cut.
 */
const long =
  'Pick eleven players within your credits, choose a captain and join a league before the first ball is bowled. Your squad scores whatever its players do on the field.';

/**
 * The button variants get a background of their own, white for the dark and black ones and the
 * primary colour for the light one, since their text colours are meant for a button's surface.
 */
export const Texts = () => (
  <Section title="Text">
    <Sample name="TextView">
      <TextView h1>h1 Mega contest ₹25,000</TextView>
      <TextView h2>h2 Mega contest ₹25,000</TextView>
      <TextView h3>h3 Mega contest ₹25,000</TextView>
      <TextView body>body Mega contest ₹25,000</TextView>
      <TextView light>light Mega contest ₹25,000</TextView>
      <TextView small>small Mega contest ₹25,000</TextView>
      <TextView smallBold>smallBold Mega contest ₹25,000</TextView>
      <TextView extraSmall>extraSmall Mega contest ₹25,000</TextView>
      <TextView extraSmallBold>extraSmallBold Mega contest ₹25,000</TextView>
      <TextView extraSmallLight>extraSmallLight Mega contest ₹25,000</TextView>
      <TextView btnDark bgColor="#FFF" p={8}>
        btnDark
      </TextView>
      <TextView btnBlack bgColor="#FFF" p={8}>
        btnBlack
      </TextView>
      <TextView btnLight bgColor={palette.primary} p={8}>
        btnLight
      </TextView>
    </Sample>
    <Sample name="Lines and decoration">
      <TextView truncate>{long}</TextView>
      <TextView truncate2>{long}</TextView>
      <TextView truncate3>{long}</TextView>
      <TextView underline>underline</TextView>
      <TextView strikethrough>strikethrough</TextView>
      <TextView underline strikethrough textTransform="uppercase" align="right">
        both, in capitals, right
      </TextView>
    </Sample>
    <Sample name="MarqueeText">
      <MarqueeText duration={7000} marqueeDelay={1000} repeatSpacer={20}>
        May or may not be playing. Please do your own research before the match starts.
      </MarqueeText>
    </Sample>
  </Section>
);
