/*
 * Names the game and passes its table numbers to the base.
 */
using core;

namespace septica;

public class SepticaModelConfig() : CardModelConfig(2, 2, 4)
{
    public const string TYPE = "septica";

    public override string gameName() => "Septica";
    public override string gameType() => TYPE;
}
