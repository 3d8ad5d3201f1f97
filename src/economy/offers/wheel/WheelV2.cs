/// <summary>
/// Names the steps of a wheel session and declares the services that store, report and configure
/// it. The numbers of the states carry meaning: WheelV2Analytics counts each state up to
/// FreeRewardsAvailable as free and the higher ones as paid, so a new state has to go on the right
/// side of that border. The main view's Show calls its callback at once, before it returns.
/// </summary>
public enum WheelV2ProgressionState
{
    Unavailable = 0,
    FreeSpinAvailable = 1,
    FreeRewardsAvailable = 2,
    PremiumSpinOfferingNotShown = 3,
    PremiumSpinOffering = 4,
    PremiumRewardsAvailable = 5,
}

/// <summary>The wheel of free and paid spins.</summary>
[GameService]
public interface IWheelV2SyncDataService
{
    void SetIslandTrackAndLevel(int track, int level);

    void SetWheelV2ProgressionState(WheelV2ProgressionState state);

    void Flush();
}

[GameService]
public interface IWheelV2Analytics
{
    void SetIslandTrackAndLevel(int track, int level);
}

[GameService]
public interface IWheelV2ConfigWrapper
{
    bool IsFeatureFlagEnabled();

    void CalculateFreeSpinTier(int track, int island);
}

[GameService]
public interface IWheelV2DipsManager
{
    bool ShouldShowReturnAnnouncement();

    CoroutineHandle? ShowReturnAnnouncement();
}

[NotBuilt]
public partial class WheelV2SyncDataService : SyncDataPlayerNamespace
{
    private static WheelV2SyncDataService? inst;

    /// <summary>
    /// The field is passed by reference, so that Loaded can keep the instance in it.
    /// </summary>
    public static WheelV2SyncDataService Inst => Loaded(ref inst);
}

[NotBuilt]
public partial class WheelV2MainView : Component
{
    public static void LoadAndCall(Action<WheelV2MainView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();
}
