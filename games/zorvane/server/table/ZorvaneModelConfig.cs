/*
 * Fixes the settings of the puzzle's tables, among them that they start at once.
 */
using core;

namespace zorvane;

public class ZorvaneModelConfig() : CardModelConfig(1, 1, 10)
{
    public const string TYPE = "zorvane";

    public override bool startsAtOnce() => true;
    public override string gameName() => "Zorvane";
    public override string gameType() => TYPE;
}
