namespace LorvaneEvents;

/// <summary>When a key is left out of an event's record.</summary>
public enum LeftOut
{
    Never,
    WithoutValue,
    WhenEmpty,
}

/// <summary>One key of an event's record: what it is called, where its value comes from and in which form it is written.</summary>
public sealed class EventKey
{
    private readonly LeftOut leftOut;
    private readonly Func<IAnalyticMappingConversions, object?, object?> convert;

    private EventKey(string name, LeftOut leftOut)
    {
        Name = name;
        this.leftOut = leftOut;
        convert = name.StartsWith("attr", StringComparison.Ordinal) || name.StartsWith("value_varchar", StringComparison.Ordinal) ? ToText
            : name.StartsWith("value_int", StringComparison.Ordinal) ? ToLong
            : static (_, value) => value;
    }

    private EventKey(string name, LeftOut leftOut, Func<IAnalyticMappingConversions, object?, object?> convert) : this(name, leftOut) =>
        this.convert = convert;

    public string Name { get; }

    /// <summary>The value that never changes, if this key has one.</summary>
    public object? Constant { get; private init; }

    /// <summary>Asks the game for the value.</summary>
    public Func<ProviderContainer, object?>? Source { get; private init; }

    /// <summary>The place among the values that the sender gives, or −1.</summary>
    public int Field { get; private init; } = -1;

    public static EventKey Always(string name, object constant) => new(name, LeftOut.Never) { Constant = constant };

    public static EventKey Known(string name, Func<ProviderContainer, object?> source, LeftOut leftOut = LeftOut.Never) =>
        new(name, leftOut) { Source = source };

    public static EventKey Given(string name, int field, LeftOut leftOut = LeftOut.Never) => new(name, leftOut) { Field = field };

    public static EventKey YesNo(string name, int field) =>
        new(name, LeftOut.Never, static (to, value) => to.StringToLower(to.BoolToStringYesNo((bool)value!))) { Field = field };

    public bool IsLeftOut(object? value) => leftOut switch
    {
        LeftOut.WithoutValue => value is null,
        LeftOut.WhenEmpty => value is null or "",
        _ => false,
    };

    public object? Convert(IAnalyticMappingConversions conversions, object? value) => convert(conversions, value);

    private static object? ToText(IAnalyticMappingConversions to, object? value) => value switch
    {
        int number => to.IntToString(number),
        long number => to.LongToString(number),
        float number => to.FloatToStringFullPrecision(number),
        double number => to.DoubleToString(number),
        bool answer => to.StringToTitleCase(to.BoolToStringTrueFalse(answer)),
        _ => value,
    };

    private static object? ToLong(IAnalyticMappingConversions to, object? value) => value is int number ? to.IntToLong(number) : value;
}
