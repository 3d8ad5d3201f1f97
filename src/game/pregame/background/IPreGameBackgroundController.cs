using static LorvaneActiveGameInfo;

public interface IBackgroundIdentifier
{
    LorvaneGameType GameType { get; }

    string? ThemeId { get; }
}

/// <summary>Names a background of the pre-game screen. Without a theme, the game's current one is meant.</summary>
public record BackgroundIdentifier([property: Stored] LorvaneGameType GameType, [property: Stored] string? ThemeId) : IBackgroundIdentifier
{
    public BackgroundIdentifier() : this(default, null)
    {
    }
}

public interface IPreGameBackgroundController : IMonobehaviorViewController<IPreGameBackgroundView>
{
    /// <summary>Has it ready before the screen opens.</summary>
    void PreloadSpecificBackground(IBackgroundIdentifier backgroundIdentifier, Action<IBackgroundIdentifier, GameObject>? onPrefabLoaded = null);

    /// <summary>Calls back with the template of the next game's background, if there is one; meanwhile, if wanted, with the usual one.</summary>
    void DetectAndPreloadBackground(Action<IBackgroundIdentifier, GameObject>? onPrefabLoaded, bool enableDefaultBackgroundWhileLoadingNewOne);

    /// <summary>The next game's.</summary>
    IBackgroundIdentifier GetBackgroundIdentifierToApply();
}

public interface IPreGameBackgroundView : IMonobehaviorView
{
    void SetBackground();
}
