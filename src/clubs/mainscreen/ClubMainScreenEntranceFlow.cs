/// <summary>The way into the club's home, for players who have a club.</summary>
public interface IClubMainScreenEntranceFlow
{
    /// <param name="onLoadedCallback">Called once, when the home stands.</param>
    /// <param name="onFailedCallback">Called once if it doesn't come. The player is then where he was.</param>
    void EnterClubMainScreen(ClubMainScreenEntranceSource source, Action? onLoadedCallback, Action? onFailedCallback);

    void RegisterMainScreenSpawner(IClubMainScreenSpawner? spawner);
}

/// <inheritdoc cref="IClubMainScreenEntranceFlow"/>
public class ClubMainScreenEntranceFlow(IClubsCfgWrapper _clubsCfg, IEndOfWorldManager _endOfWorldManager, IClubMainScreenTimeOfDayController _timeOfDayController)
    : IClubMainScreenEntranceFlow
{
    /// <summary>The first form of the home knows no hours.</summary>
    public const string MAIN_SCREEN_V1_ORIGINAL = "V1_Original";
    public const string MAIN_SCREEN_V2_DAY = "V2_Day";
    public const string MAIN_SCREEN_V2_SUNSET = "V2_Sunset";
    public const string MAIN_SCREEN_V2_NIGHT = "V2_Night";

    private static GameStateMachine.State fromState;

    private IClubMainScreenSpawner? _mainScreenSpawner;

    private string Theme => _clubsCfg.ClubsVersion != ClubsVersion.V2 ? MAIN_SCREEN_V1_ORIGINAL : _timeOfDayController.GetClubMainScreenTime() switch
    {
        ClubMainScreenTime.Sunset => MAIN_SCREEN_V2_SUNSET,
        ClubMainScreenTime.Night => MAIN_SCREEN_V2_NIGHT,
        _ => MAIN_SCREEN_V2_DAY,
    };

    /// <summary>Where the player goes back to.</summary>
    public static GameStateMachine.State GetFromState() => fromState;

    public void RegisterMainScreenSpawner(IClubMainScreenSpawner? spawner) => _mainScreenSpawner = spawner;

    public void EnterClubMainScreen(ClubMainScreenEntranceSource source, Action? onLoadedCallback, Action? onFailedCallback)
    {
        if (_mainScreenSpawner == null)
        {
            HOKU.Error("ClubMainScreenEntranceFlow.TryLoadAndShowClubMainScreen() - spawner is null", HOKU.Topic.CLUBS);
            onFailedCallback?.Invoke();
            return;
        }
        fromState = _endOfWorldManager.GetMapState();
        _mainScreenSpawner.ShowMainView(Theme, onLoadedCallback, onFailedCallback);
    }
}
