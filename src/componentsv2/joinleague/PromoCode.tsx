import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCodeAppliedTo, matchPromoCodes, promoContext } from '../../core/leagues/promoCodes';
import type { PromoCodeEntry } from '../../core/records/offers';
import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { EmptyState } from '../../ui/EmptyState';
import { InputBox } from '../../ui/forms/InputBox';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useLoad } from '../../ui/hooks/useLoad';
import { useSubmit } from '../../ui/hooks/usePending';
import { AboveKeyboard } from '../../ui/layout/AboveKeyboard';
import { FooterButton } from '../../ui/layout/FooterButton';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { LiveRegion } from '../../ui/LiveRegion';
import { Loader } from '../../ui/Loader';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { PromoCodeCard } from './promo/PromoCodeCard';

export function PromoCode(props: LeagueScreenProps<Routes['PromoCode']>) {
  const { navigation, actions, leaguesReducer } = props;
  const { leagueData: league = {} } = navigation.state.params ?? {};
  const context = promoContext(league);
  const { promocodeForLeague, appliedPromoCode } = leaguesReducer;
  // `promoCodes` may be missing, or loaded for another league.
  const { promoCodes } = matchPromoCodes(
    leaguesReducer.promoCodes?.length ? leaguesReducer.promoCodes : promocodeForLeague,
    context,
  );
  const [code, setCode] = useState(getCodeAppliedTo(league.id, appliedPromoCode).promo_code ?? '');
  const [inputError, setInputError] = useState('');
  const [ifFocused] = useIfFocused(code);

  const { data: areLoaded } = useLoad(() => actions.getPromocodeForLeagues());

  const applicableCodes = promoCodes.filter(({ is_applicable }) => is_applicable);
  const inapplicableCodes = promoCodes.filter(({ is_applicable }) => !is_applicable);
  const otherCodes =
    applicableCodes.length > 0 ? [] : promocodeForLeague.filter(({ is_applied }) => !is_applied);

  const changeCode = (text: string) => {
    setCode(text);
    setInputError('');
  };
  const [isApplying, apply] = useSubmit(() => {
    const trimmedCode = code.trim();
    if (!trimmedCode) return;
    return actions.applyPromoCode(
      { promo_code: trimmedCode, ...context },
      ifFocused(() => navigation.goBack()),
      ifFocused(setInputError),
    );
  });

  return (
    <Screen title="Select Promo code">
      <AboveKeyboard>
        <View style={styles.form}>
          <InputBox
            type="promo"
            name="promocode"
            label="Enter promo code"
            value={code}
            onChange={changeCode}
            clearCallback={() => changeCode('')}
            onSubmitEditing={apply}
          />
          <LiveRegion>
            {!!inputError && (
              <TextView extraSmall mt={8} style={styles.error}>
                {inputError}
              </TextView>
            )}
          </LiveRegion>
        </View>
        {promoCodes.length > 0 && <View style={styles.line} />}
        {promoCodes.length + otherCodes.length > 0 ? (
          <Scroll contentContainerStyle={styles.list}>
            {applicableCodes.length > 0 && <TextView h3>Your codes</TextView>}
            {applicableCodes.map((promocode) => (
              <PromoCodeCard
                key={promocode.id}
                promocode={promocode}
                isApplied={promocode.is_applied || promocode.promo_code === code}
                isSelected={promocode.promo_code === code}
                promoCodeApplied={changeCode}
              />
            ))}
            <DisabledCodes title="Not applicable codes" codes={inapplicableCodes} />
            <DisabledCodes title="Promocodes" codes={otherCodes} />
          </Scroll>
        ) : !areLoaded ? (
          <Loader description="Loading promo codes" contentName="Your promo codes" />
        ) : (
          <EmptyState
            imageUrl={require('../../imagesv2/joinleague/no-promo-codes.svg')}
            width={174}
            height={174}
            description="You don't have any active promo codes."
          />
        )}
        <FooterButton label="APPLY" disabled={!code.trim()} loading={isApplying} onPress={apply} />
      </AboveKeyboard>
    </Screen>
  );
}

interface DisabledCodesProps {
  title: string;
  codes: readonly PromoCodeEntry[];
}

const DisabledCodes = ({ title, codes }: DisabledCodesProps) =>
  codes.length > 0 && (
    <>
      <TextView h3>{title}</TextView>
      {codes.map((promocode) => (
        <PromoCodeCard key={promocode.id} promocode={promocode} disabled />
      ))}
    </>
  );

const styles = StyleSheet.create({
  form: { padding: 16 },
  error: { color: '#FA7D7D' },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: palette.divider },
  list: { gap: 12, padding: 16 },
});
