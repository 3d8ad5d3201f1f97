/// <summary>When bets can be raised in the levels of a seasonal event, and how far.</summary>
public class BetUpCfgDBV1 : DataAsset, IBetUpCfgDBV1
{
    public bool isEnabled;

    /// <summary>Where two overlap, the first one counts.</summary>
    public BetUpV1Event[] events = [];
    public MultiplierTier[] multiplierTiers = [];

    public bool IsEnabled => isEnabled;

    public BetUpV1Event[] Events => events;

    public MultiplierTier[] MultiplierTiers => multiplierTiers;
}

public interface IBetUpCfgDBV1
{
    bool IsEnabled { get; }

    BetUpV1Event[] Events { get; }

    MultiplierTier[] MultiplierTiers { get; }
}

[Serializable]
public class BetUpV1Event : BetUpEvent
{
    public bool multiplyCoins;
}

public interface IBetUpV1CfgDBWrapper
{
    bool IsEnabled { get; }

    MultiplierTier[] GetMultiplierTiers(string tierId);

    BetUpV1Event? GetEvent(string eventId);

    BetUpV1Event[] GetAllEvents();
}

public sealed class BetUpV1V1CfgDBWrapper : LiveOpsScriptableObjectConfigWrapper<IBetUpCfgDBV1>, IBetUpV1CfgDBWrapper
{
    public bool IsEnabled => GlobalConfigObject?.IsEnabled == true;

    protected override IBetUpCfgDBV1? GlobalConfigObject => LorvaneGlobals.Inst.OrNull()?.betUpEventDBV1;

    public MultiplierTier[] GetMultiplierTiers(string tierId) =>
        MultiplierTier.Of(tierId, GlobalConfigObject?.MultiplierTiers);

    public BetUpV1Event? GetEvent(string eventId) => Array.Find(GetAllEvents(), one => one.id == eventId);

    public BetUpV1Event[] GetAllEvents() => GlobalConfigObject?.Events ?? [];
}
