/*
 * Carries the settings of one event map, from its levels, scenery and rewards to its texts, its
 * end and the game states around it. Whoever opens the map fills the settable class; the rest of
 * the code sees only the read-only interface. ScrollableBackgroundManager takes a Clone when the
 * map is initialised, so values changed on the source after that have no effect until it is
 * initialised again.
 */
namespace GenericScrollableBackground;

/// <summary>Whether campaigns may come up on a map, and by which of its moments.</summary>
public record struct MainViewDipsSettingsData(
    bool MapLoadDipsAllowed, DIPSTriggerType MapLoadDipsTrigger, bool AfterLevelDipsAllowed, DIPSTriggerType AfterLevelDipsTrigger);

public interface IScrollableBackgroundData
{
    string Theme { get; }

    /// <summary>Names the event, its ride, and the mode of its games.</summary>
    string GameKey { get; }

    DateTime ExpirationTimeUTC { get; }

    /// <summary>Levels come from a list, and not by chance.</summary>
    bool UseCuratedLevels { get; }

    bool GoldStarsAllowed { get; }

    string CompletionRewardId { get; }

    bool OpenPendingRewardsImmediately { get; }

    PlayerMarkerType PlayerMarkerType { get; }

    string PlayerMarkerCharacter { get; }

    GameStateMachine.State GameState { get; }

    /// <summary>Where the player comes from, and goes back to.</summary>
    GameStateMachine.State FromState { get; }

    ScrollableBackgroundGameSource GameSource { get; }

    HOKU.Topic LoggingTopic { get; }

    LorvaneActiveGameInfo.LorvaneGameType GameType { get; }

    MainViewDipsSettingsData DipsSettings { get; }

    string EventEndedAlertTitle { get; }

    string EventEndedAlertBody { get; }

    /// <summary>
    /// Counts items of the strip, not levels, as one item can hold several: 4 items of 5 levels
    /// make a TotalLevels of 20.
    /// </summary>
    int ScrollListItemCount { get; }

    /// <summary>
    /// The first level of the last item plus its number of levels must equal this, or the item is
    /// not given the completion path.
    /// </summary>
    int TotalLevels { get; }

    IRandomizerConfig? RandomizerConfig { get; }

    IRandomizedTrackConfig[] RandomizedTrackConfigs { get; }

    ICuratedLevelConfig[] CuratedLevelConfigs { get; }

    IObjectConfig[] ObjectConfigs { get; }

    IPlacedRewardConfig[] RewardConfigs { get; }

    int GetSceneryDepthCount();

    IScrollableBackgroundData Clone();
}

/// <summary>All that a map has to know of its event.</summary>
public sealed class ScrollableBackgroundData : IScrollableBackgroundData
{
    public int ScrollListItemCount { get; set; }

    public int TotalLevels { get; set; }

    public string Theme { get; set; } = "";

    /// <summary>
    /// The manager also returns this as its ProgressionRideId.
    /// </summary>
    public string GameKey { get; set; } = "";

    public bool UseCuratedLevels { get; set; }

    public bool GoldStarsAllowed { get; set; }

    /// <summary>
    /// Compared with the current UTC time, so a local time here would shift the end of the event by
    /// the zone's offset.
    /// </summary>
    public DateTime ExpirationTimeUTC { get; set; }

    public string CompletionRewardId { get; set; } = "";

    public bool OpenPendingRewardsImmediately { get; set; }

    public PlayerMarkerType PlayerMarkerType { get; set; }

    public string PlayerMarkerCharacter { get; set; } = "";

    public string EventEndedAlertTitle { get; set; } = "";

    public string EventEndedAlertBody { get; set; } = "";

    public IRandomizerConfig? RandomizerConfig { get; set; }

    public IRandomizedTrackConfig[] RandomizedTrackConfigs { get; set; } = [];

    public ICuratedLevelConfig[] CuratedLevelConfigs { get; set; } = [];

    public IObjectConfig[] ObjectConfigs { get; set; } = [];

    public IPlacedRewardConfig[] RewardConfigs { get; set; } = [];

    public GameStateMachine.State GameState { get; set; }

    public GameStateMachine.State FromState { get; set; }

    /// <summary>
    /// Left unset it is Unknown, for which there is no record of the player, and initialising the
    /// manager with such a map throws.
    /// </summary>
    public ScrollableBackgroundGameSource GameSource { get; set; }

    public HOKU.Topic LoggingTopic { get; set; } = HOKU.Topic.SCROLLABLE_BACKGROUND;

    public LorvaneActiveGameInfo.LorvaneGameType GameType { get; set; }

    /// <summary>
    /// Left unset, both allowed flags are false and no campaign is permitted.
    /// </summary>
    public MainViewDipsSettingsData DipsSettings { get; set; }

    /// <summary>
    /// Depths start at 0, so the count is the highest depth plus one: configs at depths 0 and 2
    /// give 3. The empty case is handled apart because Max throws on an empty sequence of numbers.
    /// </summary>
    public int GetSceneryDepthCount() => ObjectConfigs.Length == 0 ? 0 : ObjectConfigs.Max(static config => config.Depth) + 1;

    /// <summary>A copy with lists of its own, but the same records in them.</summary>
    public IScrollableBackgroundData Clone()
    {
        // Copies the plain values, but still shares the arrays and the randomizer with the source
        // until the lines below replace them. A new array property needs a line there too.
        var copy = (ScrollableBackgroundData)MemberwiseClone();
        // The randomizer is copied as an object, so a seed changed on the source does not reach
        // the copy, whereas a change inside a listed level config does.
        copy.RandomizerConfig = RandomizerConfig?.Clone();
        copy.RandomizedTrackConfigs = [.. RandomizedTrackConfigs];
        copy.CuratedLevelConfigs = [.. CuratedLevelConfigs];
        copy.ObjectConfigs = [.. ObjectConfigs];
        copy.RewardConfigs = [.. RewardConfigs];
        return copy;
    }
}
