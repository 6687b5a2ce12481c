/*
 * Finds the song or effect behind a resource path and hands back a function that renders its
 * samples. Looking up costs little; the work happens anew on each call of that function. An effect
 * runs through its recipe, its room, the mastering and finally its gain, in that order. Its role
 * is looked up separately and tells how the sound behaves next to the music.
 */
using engine;

namespace art;

/// <summary>All sounds and music by their resource path.</summary>
public static class Sounds
{
    /// <summary>
    /// Sets the length of the mix that every recipe writes into.
    /// </summary>
    private const double LONGEST_EFFECT_SECONDS = 3;
    private const int CARD_VARIATIONS = 3;

    private static readonly SoundRole CARD = new(CARD_VARIATIONS);
    private static readonly SoundRole FANFARE = new(musicDown: 14, musicBack: 1.2f);
    private static readonly SoundRole SIGNAL = new(musicDown: 5, musicBack: 0.5f);
    private static readonly SoundRole WILD = SIGNAL with { variations = CARD_VARIATIONS };
    private static readonly SoundRole REACTION = new(musicDown: 3, musicBack: 0.5f, isVoice: true);

    /// <summary>
    /// Adds its sounds to the mix, taking all chance from the given numbers so that a rendering can
    /// be repeated.
    /// </summary>
    internal delegate void Recipe(StereoMix mix, Random hand);

    /// <summary>Recipes come out equally loud; the decibels make the mix.</summary>
    internal static readonly Dictionary<string, (Recipe recipe, EchoRoom room, double decibels, SoundRole role)> EFFECTS = new()
    {
        ["sounds/deal_card"] = (CardSounds.deal, EchoRoom.CLOSE, -7, CARD),
        ["sounds/draw_card"] = (CardSounds.draw, EchoRoom.CLOSE, -6, CARD),
        ["sounds/drop_card"] = (CardSounds.drop, EchoRoom.CLOSE, -3, CARD),
        ["sounds/button_click"] = (SmallSounds.buttonClick, EchoRoom.CLOSE, -9, SoundRole.PLAIN),
        ["sounds/gui_click"] = (SmallSounds.counter, EchoRoom.CLOSE, -8, SoundRole.PLAIN),
        ["sounds/pop"] = (SmallSounds.pop, EchoRoom.CLOSE, -6, SoundRole.PLAIN),
        ["sounds/timer_beep"] = (SmallSounds.timerBeep, EchoRoom.CLOSE, -6, SoundRole.PLAIN),
        ["sounds/draw2"] = (ActionCards.drawTwo, EchoRoom.TABLE, -2, SoundRole.PLAIN),
        ["sounds/wild4"] = (ActionCards.wildFour, EchoRoom.STAGE, 0, WILD),
        ["sounds/reverse"] = (ActionCards.reverse, EchoRoom.TABLE, -3, SoundRole.PLAIN),
        ["sounds/skip"] = (ActionCards.skip, EchoRoom.TABLE, -3, SoundRole.PLAIN),
        ["sounds/last_drop"] = (Fanfares.lastDrop, EchoRoom.STAGE, 0, SIGNAL),
        ["sounds/success_jingle"] = (Fanfares.success, EchoRoom.STAGE, 0, FANFARE),
        ["sounds/horn"] = (TableThings.horn, EchoRoom.TABLE, -2, SIGNAL),
        ["sounds/shield"] = (TableThings.shield, EchoRoom.TABLE, -2, SoundRole.PLAIN),
        ["sounds/coins"] = (TableThings.coins, EchoRoom.CLOSE, -6, CARD),
        ["sounds/glass"] = (TableThings.glass, EchoRoom.CLOSE, -6, SoundRole.PLAIN),
        ["sounds/glass_break"] = (TableThings.brokenGlass, EchoRoom.TABLE, -2, SIGNAL),
        ["sounds/slurp"] = (TableThings.slurp, EchoRoom.CLOSE, -6, SoundRole.PLAIN),
        ["sounds/ouch"] = (Reactions.ouch, EchoRoom.TABLE, -2, REACTION),
        ["sounds/like"] = (Reactions.like, EchoRoom.TABLE, -3, REACTION),
        ["sounds/love"] = (Reactions.love, EchoRoom.STAGE, -3, REACTION),
        ["sounds/haha"] = (Reactions.haha, EchoRoom.TABLE, -3, REACTION),
        ["sounds/wow"] = (Reactions.wow, EchoRoom.STAGE, -3, REACTION),
        ["sounds/sad"] = (Reactions.sad, EchoRoom.STAGE, -3, REACTION),
        ["sounds/angry"] = (Reactions.angry, EchoRoom.TABLE, -3, REACTION),
    };

    private static readonly Dictionary<string, Song> MUSIC = new()
    {
        ["music_menu"] = MenuMusic.SONG,
        ["music_game"] = GameMusic.SONG,
    };

    /// <summary>Renders the sound; null when there is none under the path. A variation's number follows its name: "_2".</summary>
    public static Func<float[]>? find(string path)
    {
        if (MUSIC.TryGetValue(path, out Song? song))
        {
            return () => Band.play(song).samples;
        }
        // "sounds/deal_card_2" becomes "sounds/deal_card" with variation 2, while "sounds/draw2"
        // stays whole for want of an underscore. A key in the table must therefore not end in an
        // underscore and a digit. The number isn't held against the role's variations.
        bool isVariation = path is [.., '_', >= '1' and <= '9'];
        string name = isVariation ? path[..^2] : path;
        return EFFECTS.ContainsKey(name) ? () => play(name, isVariation ? path[^1] - '0' : 1) : null;
    }

    /// <summary>
    /// Expects the bare name: music, unknown paths and paths with a variation number get the plain
    /// role.
    /// </summary>
    public static SoundRole role(string path) => EFFECTS.TryGetValue(path, out var effect) ? effect.role : SoundRole.PLAIN;

    private static float[] play(string name, int variation)
    {
        (Recipe recipe, EchoRoom room, double decibels, _) = EFFECTS[name];
        var mix = new StereoMix(LONGEST_EFFECT_SECONDS);
        // Seeded by letters and variation, each sound is the same in every run, which string hash
        // codes would not give. No number and "_1" sound alike.
        recipe(mix, new Random(1000 * variation + name.Sum(letter => letter)));
        room.around(mix);
        Mastering.finishEffect(mix);
        // Applied after mastering, which would otherwise level the differences out again. -6
        // decibels give about 0.5 and 0 gives 1; no entry is above 0, so the gain never raises a
        // peak.
        float gain = (float)Math.Pow(10, decibels / 20);
        return Array.ConvertAll(mix.samples, sample => gain * sample);
    }
}
