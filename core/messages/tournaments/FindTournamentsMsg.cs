/*
 * Carries a question for tournaments and its answer in one record, whose serializer below lists
 * the fields in a fixed order, the optional ones last.
 */
namespace core;

/// <summary>Asks for the tournaments; the answer is the same message with them.</summary>
public class FindTournamentsMsg : MissionMsg
{
    public const int TYPE = 802;
    public const int DURATION_MARATHON = 0;
    public const int DURATION_BLITZ = 1;

    public FindTournamentsMsg() => type = TYPE;

    public List<TournamentState> tournaments { get; set; } = [];
    public List<string> gameTypes { get; set; } = [];
    public int durationType { get; set; } = DURATION_BLITZ;
}

/// <summary>
/// Both lists are given with a getter alone, so reading can only fill the list that the record
/// already holds; it must not be null.
/// </summary>
public class FindTournamentsMsgSerializer(SerializersPool pool)
    : RecordSerializer<FindTournamentsMsg>(FindTournamentsMsg.TYPE, pool, new Fields<FindTournamentsMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .records(m => m.tournaments, ';')
        .unused()
        .texts(m => m.gameTypes, optional: true)
        .number(m => m.durationType, (m, v) => m.durationType = v, optional: true));
