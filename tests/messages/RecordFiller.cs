/*
 * Walks the public properties of a record by reflection and gives them values drawn from a running
 * counter, so that a mixed-up or lost field shows. fill and value call each other: value creates
 * nested records and hands them back to fill. tell renders the same properties as text, since both
 * go through fieldsOf, which leaves out the type and the names in notSent. A subclass can override
 * value and keep the walk.
 */
using System.Collections;
using System.Collections.Immutable;
using System.Globalization;
using System.Reflection;
using core;

namespace tests;

/// <summary>Gives every field of a record a value of its own, and tells a record's whole content as text.</summary>
public class RecordFiller
{
    /// <summary>Known to one side only, or left out on purpose.</summary>
    private static readonly HashSet<string> notSent =
    [
        "CardStatus.direction", "DealCardsMove.overrideClientDuration", "GameInfo.full", "LocalMission.expiresIn", "PlayerMove.speculated", "PlayerMove.isShown",
        "ModifyGameMove.pointsToWinChanged", "ModifyGameMove.gameRulesChanged", "ModifyGameMove.spyingChanged",
        "SyncMsg.localTrigger",
        "TournamentPosition.uuid", "TournamentPosition.missionId", "TournamentUserStatus.uuid", "TournamentUserStatus.missionId",
        "DuelWinner.uuid", "DuelWinner.duelId",
    ];

    private const int SEATS = 5;

    /// <summary>
    /// Counting starts above SEATS, so the first number handed out is 6 and cannot be confused with
    /// the 5 given to numPlayers.
    /// </summary>
    private int last = SEATS;

    /// <summary>
    /// Changes the given record and returns it. Maps and growable lists that already exist are
    /// filled in place, which needs no setter; other properties are replaced if their setter is
    /// public, and skipped if not.
    /// </summary>
    public Serializable fill(Serializable record)
    {
        (record as CardModelResult)?.initialize(2);
        foreach (PropertyInfo field in fieldsOf(record))
        {
            object? old = field.GetValue(record);
            if (old is IDictionary map)
            {
                Type[] types = map.GetType().GetGenericArguments();
                map[types[0] == typeof(int) ? 0 : "key"] = value(types[1], null);
                map[types[0] == typeof(int) ? 1 : "other"] = value(types[1], null);
            }
            else if (old is IList { IsFixedSize: false } list)
            {
                Type item = list.GetType().GetGenericArguments()[0];
                list.Clear();
                list.Add(value(item, null));
                list.Add(value(item, null));
            }
            else if (field.SetMethod?.IsPublic == true)
            {
                field.SetValue(record, field.Name == nameof(CardStatus.numPlayers) ? SEATS : value(field.PropertyType, old));
            }
        }
        return record;
    }

    /// <summary>
    /// The order of the cases matters: strings and maps are enumerable too and must be caught
    /// before the general list case. Null becomes an empty text.
    /// </summary>
    public static string tell(object? value) => value switch
    {
        Serializable record => $"{record.GetType().Name}({string.Join(", ", fieldsOf(record).Select(field => field.Name + "=" + tell(field.GetValue(record))))})",
        IDictionary map => "{" + string.Join(", ", map.Keys.Cast<object>().Select(key => tell(key) + ": " + tell(map[key]))) + "}",
        string text => text,
        IEnumerable list => "[" + string.Join(", ", list.Cast<object>().Select(tell)) + "]",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
    };

    /// <summary>
    /// Only bool looks at the old value, to flip it away from its default, so a list or map of bool
    /// would fail on the null passed for its items. Longs exceed the int range, and floats are
    /// negative with a fraction: a counter at 7 gives -6.9. Types not named here need a
    /// parameterless constructor and must be Serializable.
    /// </summary>
    protected virtual object value(Type type, object? old) =>
        type == typeof(bool) ? !(bool)old!
        : type == typeof(string) ? "text" + ++last
        : type == typeof(int) ? ++last
        : type == typeof(long) ? 10_000_000_000L + ++last
        : type == typeof(float) ? 0.1f - ++last
        : type == typeof(int[]) ? new[] { ++last, ++last }
        : type == typeof(List<string>) ? new List<string> { "text" + ++last, "text" + ++last }
        : type == typeof(ImmutableArray<string>) ? ImmutableArray.Create("text" + ++last, "text" + ++last)
        : fill((Serializable)Activator.CreateInstance(type)!);

    /// <summary>
    /// The key uses the name of the runtime type, so an entry in notSent does not cover subclasses.
    /// </summary>
    private static IEnumerable<PropertyInfo> fieldsOf(Serializable record) =>
        record.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => field.Name != nameof(Serializable.type) && !notSent.Contains($"{record.GetType().Name}.{field.Name}"));
}
