/// <summary>Which lists of words count for which kind of text. Fixed when they are first asked for.</summary>
public static class CustomWordFilters
{
    private const string Names = "names";
    private const string ClubNames = "clubnames";
    private const string PlayerNames = "playernames";

    private static string[]? mClubName;
    private static string[]? mPlayerName;
    private static string[]? mChat;

    /// <summary>
    /// With the sources "names", "clubnames", "playernames" and "x", this gives "names",
    /// "clubnames" and "x", while chat gives "x" alone.
    /// </summary>
    public static string[] clubName => mClubName ??= MakeSourcesArrayExcluding(PlayerNames);

    public static string[] playerName => mPlayerName ??= MakeSourcesArrayExcluding(ClubNames);

    public static string[] chat => mChat ??= MakeSourcesArrayExcluding(Names, ClubNames, PlayerNames);

    public static string[] clubMotto => chat;

    /// <summary>
    /// Keeps the order of the sources and compares names exactly, case included. BadWordManager
    /// reads an empty array as no restriction, so an empty result makes all lists count.
    /// </summary>
    private static string[] MakeSourcesArrayExcluding(params string[] excluded) =>
        [.. BadWordManager.Sources().Select(static source => source.SourceName).Where(name => !excluded.Contains(name))];
}
