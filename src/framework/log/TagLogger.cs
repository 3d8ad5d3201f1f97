/*
 * Puts a component name before each message and sends it to HOKU under a fixed topic. Callers get
 * a logger from Inst, which asks the Getter's factory for the instance that belongs to the
 * component, timestamp flag and topic. Debug and info lines can also carry a timestamp; warnings
 * and errors do not.
 */
using System.Diagnostics;
using System.Globalization;

/// <summary>A log whose lines all begin with the name of a component.</summary>
public sealed class TagLogger(string component, bool logTimestamps, HOKU.Topic topic = TagLogger.DefaultTopic) : ICustomLogger
{
    private const HOKU.Topic DefaultTopic = HOKU.Topic.NONE;

    /// <summary>
    /// Read afresh for each line; in builds without DEBUG it is not even evaluated, as the HOKU
    /// calls that use it vanish with their arguments.
    /// </summary>
    private string TimestampIfEnabled =>
        logTimestamps ? DateTime.Now.ToString("yyyMMdd-HH:mm:ss:ms", CultureInfo.InvariantCulture) + " - " : "";

    /// <summary>The one shared logger for these three.</summary>
    public static ICustomLogger Inst(string component, bool logTimestamps, HOKU.Topic topic = DefaultTopic) =>
        Getter.Inst.GetOrCreate(component, logTimestamps, topic);

    /// <summary>
    /// A conditional method cannot implement an interface member, which is why the explicit version
    /// below has to exist. Only callers that hold a TagLogger, not an ICustomLogger, reach this
    /// one.
    /// </summary>
    [Conditional("DEBUG")]
    public void DebugLog(string? msg) => HOKU.Debug($"{TimestampIfEnabled}{component}: {msg}", topic);

    /// <summary>Through the interface it is silent in every build.</summary>
    void ICustomLogger.DebugLog(string? msg)
    {
    }

    public void InfoLog(string? msg) => HOKU.Info($"{TimestampIfEnabled}{component}: {msg}", topic);

    public void WarnLog(string? msg)
    {
        if (!string.IsNullOrEmpty(msg))
            HOKU.Warn($"{component}: {msg}", topic);
    }

    public void ErrorLog(string? msg, Exception? ex = null)
    {
        // An exception alone is enough: a null message with an exception writes "component: " and
        // hands the exception on.
        if (!string.IsNullOrEmpty(msg) || ex != null)
            HOKU.Error_DEPRECATED($"{component}: {msg}", topic, ex);
    }

    /// <summary>
    /// The key is a tuple compared by value, so the same component with a different timestamp flag
    /// or topic gets a logger of its own.
    /// </summary>
    public sealed class Getter() : ThreadsafeInstanceFactory<(string Component, bool LogTimestamps, HOKU.Topic Topic), ICustomLogger>(
        static key => new TagLogger(key.Component, key.LogTimestamps, key.Topic)), ITagLoggerGetter
    {
        public static readonly ITagLoggerGetter Inst = new Getter();
    }
}

public interface ITagLoggerGetter : IInstanceFactory<(string Component, bool LogTimestamps, HOKU.Topic Topic), ICustomLogger>;

public static class ITagLoggerGetterExtensions
{
    /// <summary>
    /// Packs the three arguments into the tuple key, so that callers need not build it.
    /// </summary>
    public static ICustomLogger GetOrCreate(this ITagLoggerGetter getter, string component, bool logTimestamps,
        HOKU.Topic topic = HOKU.Topic.NONE) => getter.GetOrCreate((component, logTimestamps, topic));
}
