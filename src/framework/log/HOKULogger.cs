/// <summary>Decides how much the program logs, and which lines tell where they come from. Debug builds keep what was chosen.</summary>
public static class HOKULogger
{
    /// <summary>
    /// Choices made earlier are found only under this exact spelling, and likewise for the key
    /// below.
    /// </summary>
    private const string PLAYERPREFS_LOGLEVEL_KEY = "hokuloggerservice.loglevel";
    private const string PLAYERPREFS_STACKTRACELEVEL_KEY = "hokloggerservice.stacktracelevel";

    private static readonly LogType[] Types = Enum.GetValues<LogType>();

    /// <summary>
    /// Kept beside Log.Filter because that one is coarser: Info, Debug and Verbose look the same
    /// there.
    /// </summary>
    private static LogLevel filter = LogLevel.Info;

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

    /// <summary>Weaker lines are dropped.</summary>
    public static LogLevel LogTypeFilter
    {
        get => filter;
        set
        {
            // An unchanged value returns before anything is applied or stored.
            if (value == filter)
                return;
            Apply(value);
            Keep();
        }
    }

    private static LogLevel Usual => Device.IsDebugBuild ? LogLevel.Warn : LogLevel.Error;

    /// <summary>Once, when the program starts.</summary>
    public static void LoadMe()
    {
        // Apply is called directly, not through the setter, so loading writes nothing back to the
        // preferences.
        Apply(Device.IsDebugBuild ? Read(PLAYERPREFS_LOGLEVEL_KEY, Usual) : Usual);
        foreach (var type in Types)
        {
            // Ordinary lines and warnings carry no origin unless a stored choice says so; other
            // types carry the full one.
            var usual = type is LogType.Log or LogType.Warning ? LineOrigin.None : LineOrigin.Full;
            Log.SetOrigin(type, Device.IsDebugBuild ? Read(KeyOf(type), usual) : usual);
        }
    }

    public static LineOrigin GetStackTraceLevel(LogType type) => Log.GetOrigin(type);

    /// <summary>
    /// In a release build the change holds only while the program runs, since Keep returns early
    /// there.
    /// </summary>
    public static void SetStackTraceLevel(LogType type, LineOrigin level)
    {
        if (level == Log.GetOrigin(type))
            return;
        Log.SetOrigin(type, level);
        Keep();
    }

    /// <summary>
    /// For warnings this gives "hokloggerservice.stacktracelevel.Warning"; renaming a LogType
    /// member therefore orphans its stored choice.
    /// </summary>
    private static string KeyOf(LogType type) => $"{PLAYERPREFS_STACKTRACELEVEL_KEY}.{type}";

    private static void Apply(LogLevel level)
    {
        filter = level;
        // Info, Debug and Verbose share LogType.Log, while Exception takes the value just below
        // LogType.Error.
        Log.Filter = level switch
        {
            LogLevel.Exception => LogType.Error - 1,
            LogLevel.Error => LogType.Error,
            LogLevel.Warn => LogType.Warning,
            _ => LogType.Log,
        };
    }

    /// <summary>A word that nobody knows is forgotten.</summary>
    private static T Read<T>(string key, T otherwise) where T : struct, Enum
    {
        if (!Preferences.Has(key))
            return otherwise;
        // TryParse also accepts digits, so a stored "42" would parse; IsDefined turns it away.
        if (Enum.TryParse(Preferences.GetString(key), out T known) && Enum.IsDefined(known))
            return known;
        Preferences.Delete(key);
        return otherwise;
    }

    private static void Keep()
    {
        if (!Device.IsDebugBuild)
            return;
        // Names are stored, not numbers, so reordering the enum leaves stored choices readable.
        Preferences.SetString(PLAYERPREFS_LOGLEVEL_KEY, $"{filter}");
        foreach (var type in Types)
            Preferences.SetString(KeyOf(type), $"{Log.GetOrigin(type)}");
    }
}
