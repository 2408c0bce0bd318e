const atLeastOne = (count: unknown): number => Math.max(Math.trunc(Number(count)) || 1, 1);

/** How puzzles follow each other. Whatever the server's experiment says, phases and sets have at least one puzzle. */
export function puzzleConfigFrom(variable: unknown) {
  const { bonus_set_difficulty, phase_duration_hours, puzzles_per_phase } = Object(variable) as Readonly<
    Record<string, unknown>
  >;
  const difficulties = Array.isArray(bonus_set_difficulty) ? (bonus_set_difficulty as number[]) : [];
  return {
    phaseDurationHours: Number(phase_duration_hours) || 0,
    puzzlesPerPhase: atLeastOne(puzzles_per_phase),
    bonusSetDifficulty: difficulties.length > 0 ? difficulties : [1],
  };
}
