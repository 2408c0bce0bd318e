import { SKIP } from 'serializr';
import { slot } from '../slots/slot';
import { fill, toJson, type Class } from './mapping';
import { immediate, type Schema } from './Schema';

type Kind = { readonly group?: unknown; readonly type?: unknown };

/** What the challenge feature registers: its records, and the codes by which their JSON tells them apart. */
interface ChallengeKinds {
  readonly ChallengeGroup: { readonly Classic: unknown; readonly Personal: unknown };
  readonly ChallengeType: { readonly PersonalDailyGoal: unknown };
  readonly ChallengeModel: Class;
  readonly PersonalChallengeModel: Class;
  readonly PersonalDailyGoalChallengeModel: Class;
}

export const challengeKinds = slot<ChallengeKinds | undefined>('challengeKinds', undefined);

const classFor = ({ group, type }: Kind): Class => {
  const kinds = challengeKinds.get();
  if (!kinds) throw new Error('The kinds of challenges are not registered');
  if (group !== kinds.ChallengeGroup.Personal) return kinds.ChallengeModel;
  const isDailyGoal = type === kinds.ChallengeType.PersonalDailyGoal;
  return isDailyGoal ? kinds.PersonalDailyGoalChallengeModel : kinds.PersonalChallengeModel;
};

/** A challenge of any kind. One of a group that is not kept on the device is left out. */
export const challengeObject = (): Schema =>
  immediate(
    (challenge: (Kind & object) | null | undefined) => {
      if (!challenge) return challenge;
      const kinds = challengeKinds.get();
      const isKept =
        challenge.group === kinds?.ChallengeGroup.Classic || challenge.group === kinds?.ChallengeGroup.Personal;
      return isKept ? toJson(challenge) : SKIP;
    },
    (json, context) => (json == null ? json : fill(new (classFor(json))(), json, context)),
  );
