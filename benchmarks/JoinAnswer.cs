/*
 * Measures a round trip of one JoinMove, from object to text and back, through the program's
 * SerializersPool and, for comparison, through System.Text.Json with generated metadata. The
 * message is built once per instance by table(), and both benchmarks start from that same object.
 * The constructor registers the message types in the pool before either of them can run.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using BenchmarkDotNet.Attributes;
using core;

/// <summary>
/// Writes what a user gets who joins a table of eight and reads it back. JSON with generated code stands beside it to compare:
/// the budget is its time and half of its garbage.
/// </summary>
public class JoinAnswer : Reference
{
    private const int SEATS = 8;

    private readonly SerializersPool types = new();
    /// <summary>
    /// A field initializer may call table() only because it is static; it runs before the
    /// constructor body.
    /// </summary>
    private readonly JoinMove answer = table();

    public JoinAnswer() => MessageTypesInitializer.registerMessages(types);

    /// <summary>
    /// JsonTypes asks for Populate, so reading back adds to collections the new object already
    /// holds instead of replacing them.
    /// </summary>
    [Benchmark]
    public JoinMove? json() =>
        JsonSerializer.Deserialize(JsonSerializer.Serialize(answer, JsonTypes.Default.JoinMove), JsonTypes.Default.JoinMove);

    [Benchmark]
    [Budget(milliseconds: 0.031, bytes: 13_000)]
    public JoinMove? wireText() => types.deserializeObject<JoinMove>(types.serializeObject(answer));

    private static JoinMove table()
    {
        var result = new CardModelResult();
        result.initialize(SEATS);
        var answer = new JoinMove
        {
            gameId = 3, asResponse = true, userId = 7, gameType = "crazy_eights", gameName = "Crazy Eights", isFistUser = true,
            status = new CardStatus(result) { numPlayers = SEATS, playerOnTurn = 3, firstPlayerInGame = 2 },
            computerPlayers = ComputerPlayer.generateComputerPlayers(),
        };
        for (int seat = 0; seat < SEATS; seat++)
        {
            // The last group of the uuid has 11 digits here, so a seat of one digit completes the
            // usual 12; more than ten seats would make it too long.
            answer.users.Add(new ClientUser
            {
                id = seat, name = "Player " + seat, rating = 1500 + seat, imageId = "avatar_" + seat, animal = "Lion", seatOnPlace = seat,
                version = "crazyeights_desktop_1.0.0", uuid = "8c5ff2c4-4a53-4a4d-9d4d-3f3a7a1c9f0" + seat,
                gamesWon = [new StatisticsWins("crazy_eights", 12), new StatisticsWins("crazy_2vs2", 3)],
            });
            answer.cardBoxes.Add(new ClientCardBox("player_cards" + seat, Enumerable.Repeat(CardsSerializer.BLANK, 7)));
        }
        // With 8 × 7 cards in the hands and 8 open ones, the message carries 104 cards.
        answer.cardBoxes.Add(new ClientCardBox("deal_cards", Enumerable.Repeat(CardsSerializer.BLANK, 40)));
        answer.cardBoxes.Add(new ClientCardBox("bottom_cards", ["0R7", "0R2", "0B2", "0B9", "0Y9", "0Y1", "0G1", "0G5"]));
        return answer;
    }
}

[JsonSourceGenerationOptions(PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate)]
[JsonSerializable(typeof(JoinMove))]
internal partial class JsonTypes : JsonSerializerContext;
