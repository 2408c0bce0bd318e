/*
 * Provides the card that invites friends. Its data depends on no store, so `build` returns exactly
 * one card whenever it is asked. The default export ties that data to its look and to
 * `shareInvitation`, which handles the press.
 */
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { AfterTurnColors } from '../featureColours';
import type { AfterTurnCard, AfterTurnCellProps } from '../slots';
import { AfterTurnBaseCell } from '../dialog/AfterTurnBaseCell';
import { CommonAfterTurnStyles } from '../dialog/AfterTurnConstants';
import type { AfterTurnCellData } from '../models/AfterTurnCellData';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { shareInvitation } from './shareInvitation';

export const buildInviteFriendsCellData = (): readonly AfterTurnCellData[] => [
  {
    cellType: AfterTurnCellType.Invite,
    buttonText: loc('atux_button_text_invite'),
    title: loc('atux_invite_friends_title'),
    subtitle: loc('atux_invite_friends_subtitle'),
  },
];

/**
 * Title, subtitle and button come from the model through the base cell; only the icon and the
 * stripe are set here.
 */
const AfterTurnInviteFriendsCell = ({ model, onRemoveItem }: AfterTurnCellProps) => (
  <AfterTurnBaseCell {...{ model, onRemoveItem }} stripeColor={AfterTurnColors.greyStripe}>
    <Image source={Images.icon_atux_invite} style={CommonAfterTurnStyles.icon} />
  </AfterTurnBaseCell>
);

/**
 * `satisfies` checks the shape without widening it, so the exact types of the members are kept.
 */
export default {
  build: buildInviteFriendsCellData,
  press: shareInvitation,
  Cell: AfterTurnInviteFriendsCell,
} satisfies AfterTurnCard;
