import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

interface Piece {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface TrProps extends Piece {
  minHeight?: number | string;
  height?: number | string;
  alignItems?: ViewStyle['alignItems'];
  marginBottom?: number | string;
  paddingHorizontal?: number | string;
  paddingVertical?: number | string;
  backgroundColor?: string;
}

interface ThProps extends Piece {
  paddingHorizontal?: number | string;
  paddingVertical?: number | string;
  alignItems?: ViewStyle['alignItems'];
}

interface TdProps extends Piece {
  width?: number | string;
  flex?: number | string;
  flexDirection?: ViewStyle['flexDirection'];
  alignItems?: ViewStyle['alignItems'];
  justifyContent?: ViewStyle['justifyContent'];
  flexWrap?: ViewStyle['flexWrap'];
}

const toNumber = (value?: number | string) => (value === undefined ? undefined : Number(value));

export function Table({ style, children }: Piece) {
  return <View style={[{ flex: 1 }, style]}>{children}</View>;
}

export function Tr(props: TrProps) {
  const ownStyle: ViewStyle = {
    width: '100%',
    flexDirection: 'row',
    minHeight: toNumber(props.minHeight),
    height: toNumber(props.height),
    alignItems: props.alignItems,
    marginBottom: Number(props.marginBottom ?? 0),
    paddingHorizontal: Number(props.paddingHorizontal ?? 0),
    paddingVertical: Number(props.paddingVertical ?? 0),
    backgroundColor: props.backgroundColor ?? 'transparent',
  };
  return <View style={[ownStyle, props.style]}>{props.children}</View>;
}

export function Th(props: ThProps) {
  const ownStyle: ViewStyle = {
    width: '100%',
    flexDirection: 'row',
    alignItems: props.alignItems,
    paddingHorizontal: Number(props.paddingHorizontal ?? 0),
    paddingVertical: Number(props.paddingVertical ?? 0),
  };
  return <View style={[ownStyle, props.style]}>{props.children}</View>;
}

export function Td(props: TdProps) {
  const ownStyle: ViewStyle = {
    width: Number(props.width ?? 0),
    // In browsers, a flex of 0 would override the width.
    flex: Number(props.flex) || undefined,
    flexDirection: props.flexDirection ?? 'row',
    alignItems: props.alignItems ?? 'flex-start',
    justifyContent: props.justifyContent,
    flexWrap: props.flexWrap ?? 'wrap',
    paddingHorizontal: 4,
    paddingVertical: 6,
  };
  return <View style={[ownStyle, props.style]}>{props.children}</View>;
}
