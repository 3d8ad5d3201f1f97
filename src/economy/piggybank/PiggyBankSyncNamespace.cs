[NotBuilt]
public partial class PiggyBankSyncNamespace : SyncDataPlayerNamespace
{
    private static PiggyBankSyncNamespace? inst;

    public static PiggyBankSyncNamespace Inst => Loaded(ref inst);

    public string CurrentActivePiggyBankId => "";

    public string? PiggyBankActivationTime => null;

    public int CurrentValue => 0;

    public string GetCurrentExpirationTime => "";

    public double TotalSecondsSinceActivation => 0;

    public bool HasSeenThreePanelFtue => false;

    public bool HasAnActivePiggyBank() => false;

    public object? GetPendingPiggyBankPurchase() => null;

    public void ApplyCurrentValueDelta(int delta)
    {
    }

    public void Debug_ResetAll()
    {
    }

    public void Debug_Ftue()
    {
    }

    public void Debug_ChangePiggyBankExpiration(int expirationTimeLeftInSeconds)
    {
    }
}

[NotBuilt]
public partial class PiggyBankDepositer(IPiggyBankFeatureConfig config, PiggyBankSyncNamespace? data)
{
    protected IPiggyBankFeatureConfig Config { get; } = config;

    protected PiggyBankSyncNamespace? Data { get; } = data;

    public void PlayerEnteredLevel(long entryCost)
    {
    }
}
