/*
 * Decides whether an entry from the older way and its counterpart from the newer way say the same.
 * Compare handles missing entries, then has GetDiff list the keys that differ, and each differing
 * key is put to ConfirmKeyDiff, where a subclass can excuse it. The analytics comparer excuses
 * changes expected between the two forms, such as numbers sent as text. The outcome carries both
 * sides and the difference as JSON, ready for logs and reports.
 */
using System.Globalization;
using Halcyra.Utils.Json;

/// <summary>How two entries of a trial differ. The texts are JSON.</summary>
public sealed record ComparisonResults(bool Matched, string Message, string? ControlData, string? TestData, string? DataDiff)
{
    public static ComparisonResults Success(string message) => new(true, message, null, null, null);

    public static ComparisonResults Mismatch(string message, string? controlData, string? testData, string? dataDiff) =>
        new(false, message, controlData, testData, dataDiff);

    public IDictionary<string, object?> AsData() => new OrderedDictionary<string, object?>
    {
        [nameof(Matched)] = Matched,
        [nameof(Message)] = Message,
        [nameof(ControlData)] = ControlData,
        [nameof(TestData)] = TestData,
        [nameof(DataDiff)] = DataDiff,
    };
}

public interface IMigrationExperimentResultComparer
{
    /// <summary>
    /// Sent along with each report, so that results judged by different rules can be told apart.
    /// Raise it when the rules change.
    /// </summary>
    int Version { get; }

    ComparisonResults Compare(IResultEntry? control, IResultEntry? test);

    IEnumerable<IResultEntry> FilterResults(IEnumerable<IResultEntry> entries);
}

/// <summary>Compares two entries key by key.</summary>
public class BaseMigrationExperimentResultsComparer : IMigrationExperimentResultComparer
{
    public virtual int Version => 1;

    public virtual IEnumerable<IResultEntry> FilterResults(IEnumerable<IResultEntry> entries) => entries;

    public ComparisonResults Compare(IResultEntry? control, IResultEntry? test)
    {
        // A null stands for a place where one side has no entry, as when the test produced fewer
        // events than the control.
        if (control == null || test == null)
            return control == null && test == null ? ComparisonResults.Success("Both Null")
                : control == null ? ComparisonResults.Mismatch("Extra Entry In Test", null, JsonText.Write(test!.GetData()), null)
                : ComparisonResults.Mismatch("Missing Entry In Test", JsonText.Write(control.GetData()), null, null);
        // GetDiff gives null when nothing differs and an empty dictionary when every difference
        // was excused. Both count as a match.
        return GetDiff(control, test) is { Count: > 0 } diff
            ? ComparisonResults.Mismatch("Mismatch", JsonText.Write(control.GetData()), JsonText.Write(test.GetData()), JsonText.Write(diff))
            : ComparisonResults.Success("Match");
    }

    public IDictionary<string, object?>? CreateDiffDictionary(IReadOnlyDictionary<string, object?> controlData,
        IReadOnlyDictionary<string, object?> testData)
    {
        var onlyControl = Missing(controlData, testData);
        var onlyTest = Missing(testData, controlData);
        if (onlyControl.Count == 0 && onlyTest.Count == 0)
            return null;
        var diff = new OrderedDictionary<string, object?>();
        // A key with two different values is in both lists, hence Distinct. For control {a:1, b:2}
        // and test {a:1, b:3, c:4} the lists are [b] and [b, c], and the diff holds b as 2 against
        // 3 and c as "NOT IN CONTROL" against 4.
        foreach (var key in onlyControl.Concat(onlyTest).Distinct())
        {
            var (inControl, inTest) = (controlData.TryGetValue(key, out var control), testData.TryGetValue(key, out var test));
            // A key missing on one side always counts. ConfirmKeyDiff is asked only when both
            // sides have the key.
            if (!inControl || !inTest || ConfirmKeyDiff(key, control, test))
                diff[key] = new OrderedDictionary<string, object?>
                {
                    ["-"] = inControl ? control : "NOT IN CONTROL",
                    ["+"] = inTest ? test : "NOT IN TEST",
                };
        }
        return diff;
    }

    protected virtual IDictionary<string, object?>? GetDiff(IResultEntry control, IResultEntry test) =>
        CreateDiffDictionary(control.GetData(), test.GetData());

    /// <summary>Whether two different values of a key count as different.</summary>
    protected virtual bool ConfirmKeyDiff(string key, object? controlValue, object? testValue) => true;

    /// <summary>
    /// Despite the name, this also returns keys that exist in both but have unequal values. Boxed
    /// numbers of different types are unequal here, so int 5 differs from long 5.
    /// </summary>
    private static List<string> Missing(IReadOnlyDictionary<string, object?> from, IReadOnlyDictionary<string, object?> other) =>
        [.. from.Where(pair => !other.TryGetValue(pair.Key, out var value) || !Equals(pair.Value, value)).Select(static pair => pair.Key)];
}

/// <summary>Knows in what the newer form of events differs from the older one on purpose.</summary>
public sealed class AnalyticsMigrationResultComparer : BaseMigrationExperimentResultsComparer
{
    private const string EventName = "event_name";
    private const string OwnEvents = "migration_experiment";
    private const double Tolerance = 0.00001;

    public override int Version => 21;

    /// <summary>
    /// Leaves out the events that report on trials themselves. Entries without an event name are
    /// kept.
    /// </summary>
    public override IEnumerable<IResultEntry> FilterResults(IEnumerable<IResultEntry> entries) =>
        entries.Where(static entry => entry.GetData().GetValueOrDefault(EventName) is not OwnEvents);

    protected override bool ConfirmKeyDiff(string key, object? controlValue, object? testValue)
    {
        // Each form may carry its own number, so the values are not compared. Both must still be
        // whole numbers, so a null or a text shows up as a difference.
        if (key is "account_event_num" or "device_event_num" && IsWhole(controlValue) && IsWhole(testValue))
            return false;
        // Excuses a mere change of type, such as int 5 against long 5, which Equals treats as
        // different.
        if (IsWhole(controlValue) && IsWhole(testValue) && $"{controlValue}" == $"{testValue}")
            return false;
        if (key.StartsWith("attr", StringComparison.Ordinal) || key.StartsWith("value_varchar", StringComparison.Ordinal))
        {
            // In these columns the newer form may send a number as text: 5 against "5" is excused,
            // 5 against "6" is not. A null control value is neither whole nor a fraction, so it
            // counts as different.
            if (testValue is string text && (IsWhole(controlValue) ? SaysWhole(text, controlValue!) : SaysFraction(text, controlValue)))
                return false;
        }
        // Made afresh for each form, so only their presence is checked.
        if (key is "uuid" or "event_time_client" && controlValue != null && testValue != null)
            return false;
        // Excused only if replacing "V2" with "V3" is the whole change: "fooV2" against "fooV3"
        // passes, "fooV2" against "barV3" does not.
        return !(key == "attr60" && controlValue is string older && testValue is string newer && older.Replace("V2", "V3", StringComparison.Ordinal) == newer);
    }

    private static bool IsWhole(object? value) => value is sbyte or byte or short or ushort or int or uint or long or ulong;

    private static bool SaysWhole(string text, object number) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var said) && said == Convert.ToInt64(number, CultureInfo.InvariantCulture);

    /// <summary>
    /// The parsed text may be off by less than the tolerance, so 0.5 and "0.500001" agree. Failing
    /// that, a text that begins with the number as printed is accepted too.
    /// </summary>
    private static bool SaysFraction(string text, object? number) =>
        number is float or double
        && ((double.TryParse(text, CultureInfo.InvariantCulture, out var said)
                && Math.Abs(said - Convert.ToDouble(number, CultureInfo.InvariantCulture)) < Tolerance)
            || text.StartsWith($"{number}", StringComparison.Ordinal));
}
