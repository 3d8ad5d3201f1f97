/// <summary>Decides how much the game logs.</summary>
public partial class HOKULogger
{
    public enum LogLevel
    {
        /// <summary>An error that comes with an exception.</summary>
        Exception,
        Error,
        Warn,
        Info,
        Debug,
        Verbose,
    }
}
