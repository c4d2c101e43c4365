import { View } from 'react-native';

import { icons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import {
  AnimatedCircularProgressBar,
  Badge,
  Body,
  Button,
  ChatIndicator,
  CircularProgressBar,
  Content,
  CountDown,
  Delayed,
  DotIndicator,
  EmptyState,
  Header,
  Icon,
  IconButton,
  Indicator,
  Left,
  LinearProgressBar,
  LineupStatus,
  Loader,
  Right,
  Table,
  Td,
  TextView,
  Th,
  Title,
  Tr,
  UserRow,
} from '../../ui/UiKit';
import { sampleAvatar } from './sampleAvatar';
import { Sample, Section } from './Section';

const dot = { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.secondary };
const now = Date.now();
const inSeconds = (seconds: number) => now + seconds * 1000;
const press = () => undefined;

const players = [
  { name: 'V. Raghunathan Subramaniam', points: '1,204.5' },
  { name: 'A. Khan', points: '87' },
];

export const Displays = () => (
  <Section title="Display">
    <Sample name="Header, Content">
      <Header>
        <Left>
          <IconButton width={50} height={50} accessibilityLabel="Back" onPress={press}>
            <Icon name={icons.back} />
          </IconButton>
        </Left>
        <Body>
          <Title>My Matches</Title>
        </Body>
        <Right>
          <IconButton width={50} height={50} accessibilityLabel="Help" onPress={press}>
            <Icon name={icons.help} width={24} height={24} fillColor="#FEE646" />
          </IconButton>
        </Right>
      </Header>
      <View style={{ height: 50, backgroundColor: palette.lightforeground }}>
        <Content>
          <TextView>Content</TextView>
        </Content>
      </View>
    </Sample>
    <Sample name="Badge, ChatIndicator, DotIndicator" row>
      <Badge count={7} sm danger />
      <Badge count={7} md success />
      <Badge count={12} danger />
      <Badge count={128} bgColor={palette.primary} />
      <ChatIndicator unreadChats={3} />
      <ChatIndicator unreadChats={12} />
      <DotIndicator customStyles={dot} />
    </Sample>
    <Sample name="CountDown" row>
      <CountDown matchDate={inSeconds(5)} />
      <CountDown matchDate={inSeconds(5400)} />
      <CountDown matchDate={inSeconds(5400)} secondsRequired />
      <CountDown matchDate={inSeconds(18120)} callFromComponent="streaks" />
      <CountDown matchDate={inSeconds(8)} callFromComponent="DailyCheckin" />
      <CountDown
        matchDate={inSeconds(4800)}
        callFromComponent="promoCode"
        style={{ time: { fontWeight: 'bold', color: palette.yellow } }}
      />
    </Sample>
    <Sample name="CircularProgressBar, AnimatedCircularProgressBar" row>
      <CircularProgressBar
        sqSize={60}
        strokeWidth={6}
        percentage={25}
        rotation={270}
        stroke={palette.secondary}
        strokeOuter={palette.emptyState}
      />
      <AnimatedCircularProgressBar
        sqSize={60}
        strokeWidth={6}
        percentage={75}
        duration={1000}
        stroke={palette.yellow}
        strokeOuter={palette.emptyState}
      />
    </Sample>
    <Sample name="LinearProgressBar">
      <LinearProgressBar percentage={0} />
      <LinearProgressBar percentage={37} />
      <LinearProgressBar percentage={120} height={8} stroke={palette.yellow} />
    </Sample>
    <Sample name="UserRow">
      <UserRow
        lg
        name="Tejas11"
        picture={sampleAvatar}
        level={9}
        note="Online"
        detail="Can you beat me?"
      >
        <Badge success count={1} />
      </UserRow>
      <UserRow
        md
        name="TheUnstoppableMalabarMastersOfKochi"
        note="(Captain) (You)"
        detail="Played 1,204 matches of cricket, football and kabaddi"
        onPress={press}
        isCurrentUser
      >
        <TextView h3>₹10,00,000</TextView>
      </UserRow>
    </Sample>
    <Sample name="LineupStatus" row>
      <LineupStatus lineupcount={11} lineupCountColor={palette.secondary} borderColor="#00CE22" />
      <LineupStatus lineupcount={5} isPoorBroadcastMatch />
      <LineupStatus lineupMessage="Lineups are out" borderRightColor={palette.yellow} />
    </Sample>
    <Sample name="Table, Th, Tr, Td, Indicator">
      <Table>
        <Th paddingHorizontal={8}>
          <Td flex={1}>
            <TextView extraSmallLight>Player</TextView>
          </Td>
          <Td width={80} justifyContent="flex-end">
            <TextView extraSmallLight>Points</TextView>
          </Td>
        </Th>
        {players.map(({ name, points }) => (
          <Tr
            key={name}
            paddingHorizontal={8}
            backgroundColor={palette.lightforeground}
            marginBottom={4}
          >
            <Indicator />
            <Td flex={1}>
              <TextView truncate>{name}</TextView>
            </Td>
            <Td width={80} justifyContent="flex-end">
              <TextView smallBold>{points}</TextView>
            </Td>
          </Tr>
        ))}
      </Table>
    </Sample>
    <Sample name="Loader">
      <Loader description="Loading matches" />
    </Sample>
    <Sample name="EmptyState">
      <EmptyState
        imageType="svg"
        imageUrl={icons.wallet}
        width={100}
        height="100"
        description="You have not joined a league of this match yet."
      >
        <Button primary sm borderRadius={4} width={160} label="Find a league" />
      </EmptyState>
    </Sample>
    <Sample name="Delayed">
      <Delayed waitBeforeShow={2000} fallBack={<TextView light>Wait…</TextView>}>
        <TextView>Here it is.</TextView>
      </Delayed>
    </Sample>
  </Section>
);
