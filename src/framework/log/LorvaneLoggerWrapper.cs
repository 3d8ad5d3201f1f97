/// <summary>The topic log for classes that take their log as an argument.</summary>
public interface ILorvaneLoggerWrapper
{
    void LogInfo(string? message);

    void LogInfo(string? message, HOKU.Topic topic);

    void LogDebug(string? message);

    void LogDebug(string? message, HOKU.Topic topic);

    void LogError(string? message);

    void LogError(string? message, HOKU.Topic topic);

    void LogError(string? message, HOKU.Topic topic, Exception? exception);

    /// <summary>
    /// Default values come from the type through which the call is made, so these and the ones in
    /// the class must stay equal.
    /// </summary>
    void LogWarning(string? message, HOKU.Topic topic = HOKU.Topic.NONE, Exception? exception = null);
}

/// <summary>
/// Holds no state and forwards to the static HOKU, so instances are interchangeable.
/// </summary>
public sealed class LorvaneLoggerWrapper : ILorvaneLoggerWrapper
{
    /// <summary>
    /// HOKU.Info is conditional, so without DEBUG this body is empty; callers still build the
    /// message, because this method itself is not conditional.
    /// </summary>
    public void LogInfo(string? message) => HOKU.Info(message);

    public void LogInfo(string? message, HOKU.Topic topic) => HOKU.Info(message, topic);

    public void LogDebug(string? message) => HOKU.Debug(message);

    public void LogDebug(string? message, HOKU.Topic topic) => HOKU.Debug(message, topic);

    /// <summary>
    /// The topic left out here becomes Topic.NONE through the default of HOKU.Error_DEPRECATED.
    /// </summary>
    public void LogError(string? message) => HOKU.Error_DEPRECATED(message);

    public void LogError(string? message, HOKU.Topic topic) => HOKU.Error_DEPRECATED(message, topic);

    public void LogError(string? message, HOKU.Topic topic, Exception? exception) => HOKU.Error_DEPRECATED(message, topic, exception);

    public void LogWarning(string? message, HOKU.Topic topic = HOKU.Topic.NONE, Exception? exception = null) =>
        HOKU.Warn(message, topic, exception);
}
