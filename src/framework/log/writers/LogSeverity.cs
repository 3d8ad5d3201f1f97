/*
 * Defines severities as a name with a numeric level, where only the level counts in comparisons.
 * Writers compare a message's LogSeverity with their own threshold, and formatters choose the form
 * of a line by it. The operators accept another severity and, in part, plain numbers or
 * SeverityLevel values.
 */
namespace Vexo.Utils.LogWriter;

/// <summary>The scale of severities.</summary>
public enum SeverityLevel
{
    Trace = 0,
    Debug = 100,
    Info = 200,
    Warning = 300,
    /// <summary>
    /// Shares 300 with Warning, so the two are the same value once compiled into a number.
    /// </summary>
    Exception = 300,
    Error = 400,
    Audit = 500,
    SecurityAlert = 600,
    Catastrophic = 700,
    /// <summary>
    /// Lower than LogSeverity.Always, which has 1000; a severity built from this member is
    /// therefore not equal to that one.
    /// </summary>
    Always = 800,
}

/// <summary>A named severity; two are equal when their levels are.</summary>
public sealed class LogSeverity : IEquatable<LogSeverity>
{
    public static readonly LogSeverity Debug = new("Debug", 100);
    public static readonly LogSeverity Info = new("Info", 200);
    public static readonly LogSeverity Warning = new("Warning", 300);
    public static readonly LogSeverity Error = new("Error", 400);
    /// <summary>
    /// Prints as "Message", and its level lies above the other severities defined here, so no
    /// threshold among them holds it back.
    /// </summary>
    public static readonly LogSeverity Always = new("Message", 1000);

    public static readonly LogSeverity[] logSeverityLookup = [Debug, Info, Warning, Error, Always];

    private readonly string name = "";

    /// <summary>
    /// Gives level 0 and an empty name, which ranks below Debug.
    /// </summary>
    public LogSeverity()
    {
    }

    public LogSeverity(string name, int level)
    {
        this.name = name;
        Level = level;
    }

    public LogSeverity(string name, SeverityLevel level) : this(name, (int)level)
    {
    }

    public int Level { get; }

    /// <summary>
    /// Lets a severity stand where a number is expected; a null severity throws here.
    /// </summary>
    public static implicit operator int(LogSeverity severity) => severity.Level;

    /// <summary>
    /// Comparing two severities with == also lands here, the right one being converted to its
    /// level. A null on the left equals no level, whereas the ordering operators throw on null.
    /// </summary>
    public static bool operator ==(LogSeverity? severity, int level) => severity?.Level == level;

    public static bool operator !=(LogSeverity? severity, int level) => !(severity == level);

    public static bool operator >(LogSeverity severity, int level) => severity.Level > level;

    public static bool operator <(LogSeverity severity, int level) => severity.Level < level;

    public static bool operator >(LogSeverity severity, SeverityLevel level) => severity.Level > (int)level;

    public static bool operator <(LogSeverity severity, SeverityLevel level) => severity.Level < (int)level;

    public static bool operator >(LogSeverity severity, LogSeverity other) => severity.Level > other.Level;

    public static bool operator <(LogSeverity severity, LogSeverity other) => severity.Level < other.Level;

    public static bool operator >=(LogSeverity severity, LogSeverity other) => severity.Level >= other.Level;

    public static bool operator <=(LogSeverity severity, LogSeverity other) => severity.Level <= other.Level;

    /// <summary>
    /// The name is ignored: a severity called "Notice" with level 300 equals Warning.
    /// </summary>
    public bool Equals(LogSeverity? other) => other is not null && Level == other.Level;

    public override bool Equals(object? obj) => Equals(obj as LogSeverity);

    /// <summary>
    /// Built from the level alone to agree with Equals.
    /// </summary>
    public override int GetHashCode() => Level;

    public override string ToString() => name;
}
