/*
 * Builds one process-wide table of computer characters and gives callers copies of its rows.
 * generateComputerPlayers draws distinct avatar ids and turns each into a player through
 * computerPlayerByAvatar, which finds the row in names and clones it. Callers may change what they
 * get, but the rows themselves must stay as built, since later tables are filled from them.
 */
namespace core;

/// <summary>Who plays a seat that no person holds: name, looks and rating.</summary>
public class ComputerPlayer : Serializable, PlayerInfo
{
    public const int TYPE = 30;
    private const int SEATS = 8;
    private const int CHARACTERS = 21;
    private const int RATING = 1200;
    private const int SUPER_RATING = 2400;

    /// <summary>
    /// Must stay above names: static fields are initialised in textual order, and rows reads this
    /// array while names is being built.
    /// </summary>
    private static readonly string[] animals = ["Lion", "Giraffe", "Elephant", "Crocodile", "Hippo", "Tiger"];

    private static readonly ComputerPlayer[] names =
    [
        .. rows("character_", 1, "Mia Tik Lia Vik Dia Mik Nia Nik Sia", "1 2 3", 0),
        .. rows("character_", 13, "Pik Ria Fia Gia Bia Gik Tia Kik Rik", "1 2 3", 9),
        new() { name = "King", imageId = "character_10", frame = "23", rating = SUPER_RATING, animal = "Lion" },
        new() { name = "Queen", imageId = "character_11", frame = "22", rating = SUPER_RATING, animal = "Giraffe" },
        new() { name = "Jack", imageId = "character_12", frame = "21", rating = SUPER_RATING, animal = "Tiger" },
        .. rows("avatar_", 1, "Max Lara Kane Anya Lucy Axel Cheng Daisy Elio Stella Gordon Kiara Mario Laya Paul Hari Lisa "
            + "Bill Amy Mark Jay Emma Mateo Mia Steve", "1 2 3 12 17 18", 0),
    ];

    public ComputerPlayer() => type = TYPE;

    public string imageId { get; set; } = "";
    public string frame { get; set; } = "1";
    public string animal { get; set; } = "Lion";
    public string? name { get; set; } = "";
    public int rating { get; set; }

    /// <summary>Super cards played in the running game.</summary>
    public List<string> boostersUsed { get; } = [];

    /// <summary>Eight different ordinary characters for a new table.</summary>
    public static List<ComputerPlayer> generateComputerPlayers()
    {
        var drawn = new List<string>();
        // Ends because 18 of the 21 character ids are ordinary, more than the 8 needed; repeats
        // and super avatars are simply drawn again.
        while (drawn.Count < SEATS)
        {
            // The upper bound of Next is exclusive, so the + 1 lets character_21 come up.
            string avatar = "character_" + Random.Shared.Next(1, CHARACTERS + 1);
            if (!isSuperAvatar(avatar) && !drawn.Contains(avatar))
            {
                drawn.Add(avatar);
            }
        }
        // The ! holds only while names has a row for each ordinary id from character_1 to
        // character_21.
        return [.. drawn.Select(avatar => computerPlayerByAvatar(avatar)!)];
    }

    /// <summary>The three that play better than others.</summary>
    public static bool isSuperAvatar(string avatar) => avatar is "character_10" or "character_11" or "character_12";

    /// <summary>A copy of its own, or null for an unknown avatar.</summary>
    public static ComputerPlayer? computerPlayerByAvatar(string avatar) =>
        Array.Find(names, row => row.imageId == avatar)?.clone();

    /// <summary>
    /// boostersUsed is left out, so a copy starts with an empty list of its own.
    /// </summary>
    public ComputerPlayer clone() =>
        new() { name = name, imageId = imageId, frame = frame, animal = animal, rating = rating };

    /// <summary>
    /// firstRow carries the cycle of frames and animals on from an earlier block: with 9, Pik
    /// (character_13) gets frame index 9 % 3 = 0, "1", and animal index 9 % 6 = 3, "Crocodile".
    /// </summary>
    private static IEnumerable<ComputerPlayer> rows(string avatar, int first, string allNames, string allFrames, int firstRow)
    {
        string[] frames = allFrames.Split(' ');
        return allNames.Split(' ').Select((name, i) => new ComputerPlayer
        {
            name = name, imageId = avatar + (first + i), frame = frames[(firstRow + i) % frames.Length], rating = RATING,
            animal = animals[(firstRow + i) % animals.Length],
        });
    }
}

public class ComputerPlayerSerializer(SerializersPool pool) : RecordSerializer<ComputerPlayer>(ComputerPlayer.TYPE, pool,
    new Fields<ComputerPlayer>()
        .text(p => p.name, (p, v) => p.name = v)
        .text(p => p.imageId, (p, v) => p.imageId = v)
        .number(p => p.rating, (p, v) => p.rating = v)
        .text(p => p.frame, (p, v) => p.frame = v)
        .text(p => p.animal, (p, v) => p.animal = v)
        .texts(p => p.boostersUsed, optional: true));
