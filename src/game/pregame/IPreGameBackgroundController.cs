/*
 * Loads backgrounds of the pre-game screen ahead of time and names the one to apply. An identifier
 * pairs a kind of game with a theme, and as a record it equals another with the same pair.
 * Callbacks must cope with a null GameObject.
 */
using static LorvaneActiveGameInfo;

public interface IBackgroundIdentifier
{
    LorvaneGameType GameType { get; }

    string ThemeId { get; }
}

/// <summary>Names a background of the pre-game screen.</summary>
public record BackgroundIdentifier(LorvaneGameType GameType, string ThemeId) : IBackgroundIdentifier;

[GameService]
public interface IPreGameBackgroundController
{
    void PreloadSpecificBackground(IBackgroundIdentifier backgroundIdentifier, Action<IBackgroundIdentifier,
        GameObject?>? onPrefabLoaded = null);

    void DetectAndPreloadBackground(Action<IBackgroundIdentifier, GameObject?>? onPrefabLoaded,
        bool enableDefaultBackgroundWhileLoadingNewOne);

    IBackgroundIdentifier? GetBackgroundIdentifierToApply();
}
