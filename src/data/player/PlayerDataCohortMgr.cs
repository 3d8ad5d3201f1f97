/// <summary>Keeps the record safe when the game leaves the screen, and starts a sync when it returns.</summary>
public sealed class PlayerDataCohortMgr : Component
{
    private IFacebookService facebook = null!;
    private int awakeFrame;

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
            ZOZNetworkUtil.Inst.Sync();
    }

    protected override void OnAppQuit() => PlayerData.GetPlayerData().Save();

    /// <summary>A login to the social network brings a sync of its own.</summary>
    private bool IsLoginUnderWay => facebook.IsLoggingIn
        || facebook.IsLoggedIn && !string.IsNullOrEmpty(facebook.SafeUserId) && facebook.SafeUserId != PlayerData.GetPlayerData().facebookId;
}
