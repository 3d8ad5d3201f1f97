/*
 * Checks the event definitions, mostly by sending events through a KnownGame and looking at the
 * records it collects. One test finds the parameter types by reflection, fills them with
 * predictable values and compares the result with the embedded records.txt. The others look at the
 * common fields, at the errors for wrong use and at the older form of an event. Write gives
 * records their text form, so a change to it also changes what records.txt must hold.
 */
using System.Globalization;
using System.Reflection;
using LorvaneEvents;

namespace Tests.Analytics;

/// <summary>The events that the build makes from their table.</summary>
public sealed class EventTableTests
{
    /// <summary>
    /// Has to change together with the table and with the lines of records.txt.
    /// </summary>
    private const int Events = 195;

    /// <summary>
    /// Reflection promises no order, so the types are sorted by name; the lines of records.txt must
    /// stand in the same ordinal order.
    /// </summary>
    private static readonly Type[] Values =
    [
        .. typeof(EventDefinitions).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(AbstractBaseEventParams))).OrderBy(static type => type.Name, StringComparer.Ordinal),
    ];

    /// <summary>Each line of records.txt is an event and its own part of its record.</summary>
    [Fact]
    public void EachEventWritesItsKeys()
    {
        var game = new KnownGame();
        var definitions = new EventDefinitions(game.Events());
        var written = new List<string>();
        foreach (var type in Values)
        {
            definitions.SendEventForParams(Fill(type));
            // The send has just added the last record. Its common fields stand before event_name
            // and are skipped, and UndoLevelEventParams is written as "UndoLevelEvent".
            written.Add($"{type.Name[..^"Params".Length]}: {Write(game.Records[^1].SkipWhile(static pair => pair.Key != "event_name"))}");
        }
        Assert.Equal(Events, Values.Length);
        // The file must be embedded under exactly this name, or the stream is null and the reader
        // throws.
        using var expected = new StreamReader(typeof(EventTableTests).Assembly.GetManifestResourceStream("records.txt")!);
        Assert.Equal(expected.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries), written);
    }

    [Fact]
    public void EveryRecordBeginsWithThePlayer()
    {
        // A vague game shows which keys stay when little is known: tuid is still there although
        // TUID is null.
        var game = new KnownGame { IsVague = true };
        var definitions = new EventDefinitions(game.Events());
        definitions.Level.UndoLevelEvent.Send(null!);
        Assert.Equal(
            ["_event_class", "tuid", "token_balance", "device_event_num", "account_event_num", "attr47", "attr48", "attr54", "event_name", "level", "track",
                "value_varchar", "action"],
            game.Records[0].Keys);
        // Numbers keep their width, and the token only leaves its mark.
        Assert.Equal([5_000_000_000L, 1, 8, "1", "2", "2bb80d537b1da3e3"], game.Records[0].Values.Skip(2).Take(6));
        // KnownGame raises its device number at each read, so the 2 in the next record shows that
        // this send failed before it asked for a number.
        Assert.Throws<NullReferenceException>(() => definitions.Level.MoreCardsLevelEvent.Send(null!));
        definitions.FTUE.EndFTUEEvent.Send();
        // What fails counts no event.
        Assert.Equal(2, game.Records[1]["device_event_num"]);
    }

    [Fact]
    public void ValuesFindOnlyTheirOwnEvent()
    {
        var factory = new KnownGame().Events();
        var definitions = new EventDefinitions(factory);
        // The factory already has these events from the first set, so a second set on it is
        // refused.
        Assert.Throws<ArgumentException>(() => new EventDefinitions(factory));
        var wrong = Assert.Throws<ArgumentException>(() => definitions.EngineEvent.SendForParams(new UndoLevelEventParams()));
        Assert.Equal("Event params were not EngineEventParams: Received UndoLevelEventParams", wrong.Message);
    }

    /// <summary>All constants first, then the values as they are, also when there are none.</summary>
    [Fact]
    public void TheOlderFormConvertsNothing()
    {
        var values = new StandardTokenAdjustEventParams(5, "daily_bonus", null, null, 2, 0.5f, 99);
        // An empty text shows as "" and a null as nothing after the sign, as in "attr37=".
        Assert.Equal("""
            _event_class=Game event_name=token_adjust track=0 value_varchar2="" value_varchar3="" value_varchar4="" attr40="" level_session_id=""
            value_int=5L action=daily_bonus value_varchar5= attr37= attr36=2 attr38=0.5f value_int2=99L
            """.ReplaceLineEndings(" "), Write(values.GetAsLegacyV2EventData()));
        // Both calls return the same object, so whoever changes it changes it for the next caller
        // too.
        Assert.Same(values.GetAsLegacyV2EventData(), values.GetAsLegacyV2EventData());
    }

    /// <summary>
    /// Texts get the name of their parameter and whole numbers count up from 11 in the order of the
    /// parameters, so two swapped fields show in the record. Flags and floats are the same
    /// everywhere and do not move the counter.
    /// </summary>
    private static AbstractBaseEventParams Fill(Type type)
    {
        var number = 10;
        return (AbstractBaseEventParams)Activator.CreateInstance(type, type.GetConstructors()[0].GetParameters().Select(Value).ToArray())!;

        object Value(ParameterInfo parameter) => parameter.ParameterType == typeof(string) ? parameter.Name!
            : parameter.ParameterType == typeof(bool) ? true
            : parameter.ParameterType == typeof(float) ? 0.1f
            : Convert.ChangeType(++number, parameter.ParameterType, CultureInfo.InvariantCulture);
    }

    /// <summary>Numbers show their width, texts that look like numbers their quotes.</summary>
    private static string Write(IEnumerable<KeyValuePair<string, object?>> record) => string.Join(' ', record.Select(static pair => pair.Key + "=" + pair.Value switch
    {
        long number => $"{number}L",
        float number => $"{number}f",
        double number => $"{number}d",
        string text when text.Length == 0 || char.IsDigit(text[0]) => $"\"{text}\"",
        var value => $"{value}",
    }));
}
