/// <summary>The tests that validators of configuration share.</summary>
public abstract class ConfigValidator
{
    protected static bool IsValidId(string? id) => !string.IsNullOrEmpty(id);

    protected static bool IsValidMinLevel(int level) => level > 0;

    protected static bool IsNonZeroPositiveInteger(int value) => value > 0;

    protected static bool IsNonNegativeInteger(int value) => value >= 0;

    protected static bool IsNonZeroPositiveLong(long value) => value > 0;

    protected static bool IsNonZeroPositiveFloat(float value) => value > 0;

    protected static bool IsValidArray(string[]? texts) => texts is { Length: > 0 };

    protected static bool IsValidArray(IList<int>? integers) => integers is { Count: > 0 };
}
