using System.Diagnostics;

/// <summary>
/// The game's log, by topic. Errors are written as exception entries, which no filter drops and which analytics and crash reports read
/// back. <see cref="Verbose"/>, <see cref="Info"/> and <see cref="Debug"/> vanish from release builds together with their arguments.
/// </summary>
public static partial class HOKU
{
    private static IHOKUImp? inst;

    public static IHOKUImp Inst => inst ??= new HOKUImp();

    [Conditional("DEBUG")]
    public static void Verbose(string? msg, Topic topic = Topic.NONE) => Inst.Verbose(msg, topic);

    [Conditional("DEBUG")]
    public static void Info(string? msg, Topic topic = Topic.NONE) => Inst.Info(msg, topic);

    [Conditional("DEBUG")]
    public static void Debug(string? msg, Topic topic = Topic.NONE) => Inst.Debug(msg, topic);

    /// <summary>The exception is not written.</summary>
    public static void Warn(string? msg, Topic topic = Topic.NONE, Exception? exception = null) => Inst.Warn(msg, topic, exception);

    /// <inheritdoc cref="Warn(string, Topic, Exception)"/>
    public static void Warn(string? msg, Exception? exception) => Inst.Warn(msg, exception);

    /// <summary>Up to six details follow the message in double square brackets.</summary>
    public static void Error(string? msg, Topic topic, string? info1 = null, string? info2 = null, string? info3 = null, string? info4 = null,
        string? info5 = null, string? info6 = null) => Inst.Error_New(msg, topic, info1, info2, info3, info4, info5, info6);

    /// <inheritdoc cref="Error(string, Topic, string, string, string, string, string, string)"/>
    public static void Error(string? msg, Topic topic, Exception? exception, string? info1 = null, string? info2 = null, string? info3 = null,
        string? info4 = null, string? info5 = null, string? info6 = null) =>
        Inst.Error_New(msg, topic, exception, info1, info2, info3, info4, info5, info6);

    public static void Error_DEPRECATED(string? msg, Topic topic = Topic.NONE, Exception? exception = null) => Inst.Error(msg, topic, exception);

    public static void Error_DEPRECATED(string? msg, Exception? exception) => Inst.Error(msg, Topic.NONE, exception);

    public static void Error_DEPRECATED(Exception? exception, Topic topic = Topic.NONE) => Inst.Error(exception, topic);

    public partial interface IHOKUImp
    {
        void Verbose(string? msg, Topic topic);

        void Info(string? msg, Topic topic);

        void Debug(string? msg, Topic topic);

        void Warn(string? msg, Topic topic, Exception? exception);

        void Warn(string? msg, Exception? exception);

        void Error(string? msg, Topic topic, Exception? exception);

        void Error(string? msg, Exception? exception);

        void Error(Exception? exception, Topic topic);

        void Error_New(string? msg, Topic topic, Exception? exception, string? info1, string? info2, string? info3, string? info4, string? info5,
            string? info6);

        void Error_New(string? msg, Topic topic, string? info1, string? info2, string? info3, string? info4, string? info5, string? info6);
    }
}
