/*
 * Reads the player's figures for events afresh at each access. The user id, coins, highest level
 * and access token come from the player's record through Player, which is null while
 * gamePrefsCheck says so; they then fall back to a fixed text or zero. The current track and level
 * and the unlocked level come from lorvaneApp and do not pass that check.
 */
namespace LorvaneEvents;

public interface IPlayerInfoProvider
{
    string? TUID { get; }

    string? ClubId { get; }

    long TokenBalance { get; }

    int HighestTrack { get; }

    int HighestLevel { get; }

    int CurrentTrack { get; }

    int CurrentLevel { get; }

    int UnlockedLevelZeroBased { get; }

    int UnlockedLevel { get; }

    string? LorvaneAccessToken { get; }
}

/// <summary>The player as events see them. While the records are looked up for the first time, the player's own cannot be read.</summary>
public sealed class PlayerInfoProvider(ILorvaneApp lorvaneApp, Func<bool>? gamePrefsCheck = null) : IPlayerInfoProvider
{
    public const string UNKNOWN_TUID_LOADING_ERROR = "unknown_loading_error";
    public const string UNKNOWN_ERROR = "unknown";

    private readonly Func<bool> gamePrefsCheck = gamePrefsCheck ?? (static () => GamePrefsKeyCache.IsIniting);

    /// <summary>
    /// The check is made here as well as in Player, so that an event during loading carries another
    /// text than one whose id is merely null or empty.
    /// </summary>
    public string TUID => gamePrefsCheck() ? UNKNOWN_TUID_LOADING_ERROR : OrUnknown(Player?.userId);

    public string? ClubId => CommonAnalyticsDataHelper.GetClubId();

    public long TokenBalance => Player?.GetCoins() ?? 0;

    public int HighestTrack => Highest.Track;

    public int HighestLevel => Highest.Level;

    public int CurrentTrack => lorvaneApp.TrackId;

    public int CurrentLevel => lorvaneApp.GetCurrentLevelId();

    /// <summary>
    /// An unlocked level of 12 gives 11 here.
    /// </summary>
    public int UnlockedLevelZeroBased => UnlockedLevel - 1;

    public int UnlockedLevel => lorvaneApp.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID);

    public string LorvaneAccessToken => OrUnknown(Player?.lorvaneAccessToken);

    private IPlayerData? Player => gamePrefsCheck() ? null : Locator.Inst.GetService<IPlayerData>();

    /// <summary>
    /// Both numbers come from one call, so they belong together. Without a player, or when no
    /// highest level is found, default gives track 0 and level 0.
    /// </summary>
    private (int Track, int Level) Highest =>
        Player is { } player && player.GetHighestLevelReached(out var track, out var level, true) ? (track, level) : default;

    private static string OrUnknown(string? text) => string.IsNullOrEmpty(text) ? UNKNOWN_ERROR : text;
}
