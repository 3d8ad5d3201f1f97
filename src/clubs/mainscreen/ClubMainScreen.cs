/// <summary>
/// Declares how the club's main screen is entered, shown and hidden, with a controller that does
/// none of it. IsShowing is false, and SafeHide and WaitShow ignore their settings and return null.
/// </summary>
public enum ClubMainScreenEntranceSource
{
    NotDefined = 0,
    HUD = 1,
    DIPS = 2,
    ClubCreation = 3,
    ClubDiscovery = 4,
    ClubEntry = 5,
    LeagueRankings = 6,
    LapsedMemberRemoval = 7,
    Perks = 8,
    Clubhouse = 9,
    Giftshop = 10,
    FTUE = 11,
    Inbox = 12,
    TreasureShrine = 13,
    ClubRace = 14,
}

/// <summary>The way into the club's main screen. Until it is built, the way fails.</summary>
[GameService]
public interface IClubMainScreenEntranceFlow
{
    void EnterClubMainScreen(ClubMainScreenEntranceSource source, Action? onLoadedCallback, Action? onFailedCallback);
}

public interface IClubMainScreenViewV2;

[NotBuilt]
public partial class ClubMainScreenController : Component
{
    /// <summary>
    /// Only this class and its subclasses can set it; readers must allow for null.
    /// </summary>
    public static ClubMainScreenController? Inst { get; protected set; }

    public static bool IsShowing => false;

    /// <summary>
    /// Gives no handle to wait on, so callers must accept null as nothing to hide.
    /// </summary>
    public static CoroutineHandle? SafeHide(HideCfg? cfg = null) => null;

    public CoroutineHandle? WaitShow(ShowCfg? cfg = null) => null;

    public class ShowCfg
    {
        public bool needLoadingClouds;
        public bool updateFromContext;
    }

    public class HideCfg
    {
        public bool needLoadingClouds;
        public bool exitAndClearPrecontext;
    }
}
