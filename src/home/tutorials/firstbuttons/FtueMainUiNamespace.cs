public interface IFtueMainUiNamespace
{
    bool WaitingToShowClubRequest { get; set; }

    bool WaitingToShowClubUnlock { get; set; }
}

/// <summary>What the player is still to be shown of clubs.</summary>
public class FtueMainUiNamespace : SyncDataPlayerNamespace, IFtueMainUiNamespace
{
    public SyncBoolData _WaitingToShowClubRequest = new();
    public SyncBoolData _WaitingToShowClubUnlock = new();

    private static FtueMainUiNamespace? inst;

    public bool WaitingToShowClubRequest { get => _WaitingToShowClubRequest.Enabled; set => Change(_WaitingToShowClubRequest, value); }

    public bool WaitingToShowClubUnlock { get => _WaitingToShowClubUnlock.Enabled; set => Change(_WaitingToShowClubUnlock, value); }

    public static FtueMainUiNamespace Instantiate() => Loaded(ref inst);

    private void Change(SyncBoolData flag, bool value)
    {
        if (flag.Enabled == value)
            return;
        flag._FORCE_CHANGE_VALUE(value);
        Flush(null);
    }
}
