using System.Collections;

/// <summary>Keeps the record safe when the game leaves the screen, and starts a sync when it returns.</summary>
public sealed class PlayerDataCohortMgr : Component
{
    private const float RetryDelay = 5;

    private IFacebookService facebook = null!;
    private int awakeFrame;
    private CoroutineHandle? syncing;

    public static PlayerDataCohortMgr? inst { get; private set; }

    protected override void OnCreated()
    {
        inst = this;
        facebook = Locator.Inst.GetRequiredService<IFacebookService>();
        awakeFrame = Clock.Frame;
    }

    protected override void OnDestroyed() => inst = null;

    protected override void OnAppPause(bool paused)
    {
        if (paused)
            PlayerData.GetPlayerData().Save();
        else if (Clock.Frame != awakeFrame && !IsLoginUnderWay)
            UpdateMgr.Inst.StartSequence(ref syncing, GameObject, DoSync(), SequenceType.RealTime);
    }

    protected override void OnAppQuit() => PlayerData.GetPlayerData().Save();

    /// <summary>A machine that wakes up may not have its line back yet, and offers and events wait for the sync.</summary>
    private static IEnumerator DoSync()
    {
        do
        {
            ZOZNetworkUtil.Inst.Sync();
            while (ZOZNetworkUtil.Inst.SyncInProgress)
                yield return null;
            yield return RetryDelay;
        }
        while (ZOZNetworkUtil.Inst.SyncFailed);
    }

    /// <summary>A login to the social network brings a sync of its own.</summary>
    private bool IsLoginUnderWay => facebook.IsLoggingIn
        || facebook.IsLoggedIn && !string.IsNullOrEmpty(facebook.SafeUserId) && facebook.SafeUserId != PlayerData.GetPlayerData().facebookId;
}
