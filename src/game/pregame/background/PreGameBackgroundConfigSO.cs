using static LorvaneActiveGameInfo;

/// <summary>Which bundle and which template show what lies behind the pre-game screen, by kind of game and theme.</summary>
public class PreGameBackgroundConfigSO : DataAsset
{
    /// <summary>For kinds of games and themes that have none of their own.</summary>
    public BackgroundIdentifier backgroundIdentifierFallback = new();
    public BackgroundGroupData[] backgroundDataConfig = [];

    public enum BackgroundGroup
    {
        EndOfWorld = 0,
        SeasonalEvent = 1,
        Club = 2,
        Miscellaneaous = 3,
    }

    public (LazyAsset Bundle, string PrefabName)? GetAssetBundlePrefabIdentifier(LorvaneGameType gameType, string? themeId)
    {
        foreach (var group in backgroundDataConfig)
            if (group.Find(gameType)?.Find(themeId) is { } theme)
                return (group.BundleRef, theme.PrefabName);
        return null;
    }

    public IBackgroundIdentifier BackgroundIdentifierCorrectionIfNeeded(IBackgroundIdentifier wanted)
    {
        var type = backgroundDataConfig.Select(group => group.Find(wanted.GameType)).FirstOrDefault(static found => found != null);
        return type == null ? backgroundIdentifierFallback
            : type.Find(wanted.ThemeId) != null ? wanted
            : new BackgroundIdentifier(wanted.GameType, backgroundIdentifierFallback.ThemeId);
    }

    [Serializable]
    public class BackgroundGroupData
    {
        public BackgroundGroup GroupName;

        /// <summary>The bundle that holds all templates of the group.</summary>
        public LazyAsset BundleRef = new();
        public BackgroundTypeData[] BackgroundTypesData = [];

        public BackgroundTypeData? Find(LorvaneGameType gameType) => Array.Find(BackgroundTypesData, type => type.GameType == gameType);
    }

    [Serializable]
    public class BackgroundTypeData
    {
        public LorvaneGameType GameType;
        public BackgroundThemeIdData[] BackgroundThemeIdData = [];

        public BackgroundThemeIdData? Find(string? themeId) => Array.Find(BackgroundThemeIdData, theme => theme.ThemeId == themeId);
    }

    [Serializable]
    public class BackgroundThemeIdData
    {
        public string ThemeId = "";
        public string PrefabName = "";
    }
}
