namespace Studio;

/// <summary>Loads a level and holds it against the rules that the game relies on.</summary>
internal static class LevelCheck
{
    public static void Run(string path)
    {
        var level = Resources.Load<PlayfieldData>(path);
        if (LevelRules.Faults(level).FirstOrDefault() is { } fault)
            throw new ContentException($"content/levels/{path}.json", 1, fault);
    }
}
