namespace art;

public class CrazyEightsArt : GameArt
{
    public override string folder => "game_specific/crazy_eights/";
}
