/*
 * Holds the grids of a mission and checks whether they can be played, by setting up each one with
 * a common deck and asking the solver for a next card.
 */
using core;

namespace zorvane;

/// <summary>Grids to be solved.</summary>
public class MissionZorvaneObjective : MissionObjective
{
    public const int TYPE = 836;

    public MissionZorvaneObjective() => type = TYPE;

    public ZorvanePlaySequence playSequence { get; set; } = new();

    public override bool hasVisibleIcon() => false;

    public override bool isPlayable()
    {
        CardSet deck = CardSet.of(ZorvaneCard.loadCards);
        // TrueForAll is true for an empty list, so a mission without grids has to be ruled out by
        // the count.
        return playSequence.tables.Count > 0 && playSequence.tables.TrueForAll(grid => isSolvable(grid, deck));
    }

    /// <summary>So is one that would take too long to find out.</summary>
    private static bool isSolvable(ZorvaneTableModel grid, CardSet deck)
    {
        try
        {
            var state = new ZorvaneState(new ZorvaneTable(grid, deck));
            var solver = new ZorvaneSolver(state.table);
            // A grid that is solved from the start has no next card, so it is tested before the
            // solver is asked.
            return state.isSolved() || solver.hint(state).place != ZorvaneSolver.NO_PLACE || solver.isCutShort;
        }
        catch (FormatException)
        {
            // A grid whose cards can't be read makes the mission unplayable instead of breaking
            // the check.
            return false;
        }
    }
}

public class MissionZorvaneObjectiveSerializer(SerializersPool pool) : RecordSerializer<MissionZorvaneObjective>(MissionZorvaneObjective.TYPE, pool,
    new Fields<MissionZorvaneObjective>()
        .wrapped(MissionObjective.OBJECTIVE_TYPE)
        .record(o => o.playSequence, (o, v) => o.playSequence = v, mayBeMissing: true));
