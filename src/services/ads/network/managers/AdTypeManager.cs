namespace Brontal.Ads;

/// <summary>What decides about ads of all kinds.</summary>
internal sealed record AdServices(Eligibility Eligibility, PlayerShieldService Shield, RtbManager Bidding, IEngineFacade Engine);

/// <summary>Ads of one kind: where they come from, and why one is not loaded or shown.</summary>
internal abstract class AdTypeManager(AdType type, AdServices services, MediatorAdapter main, MediatorAdapter? bidder)
{
    protected const string Supply = "Ads Supply";
    protected const string Demand = "Ads Demand";

    public AdType Type => type;

    /// <summary>Follows the last show.</summary>
    public ShowFunnel ShowFunnel { get; protected set; } = new(type, main.Mediator, null);

    public string AdUnit => Main.Adapter.GetAdUnit(type);

    protected AdServices Services => services;

    protected AdSource Main { get; } = new(main, type);

    protected AdSource? Bidder { get; } = bidder == null ? null : new AdSource(bidder, type);

    protected bool IsMainEnabled => Main.Adapter.Demand.IsAdTypeEnabled(type);

    protected bool IsBiddingEnabled => Bidder != null && services.Bidding.IsRtbEnabled(type);

    protected bool IsInLoadProcess => Main.IsLoading || IsBiddingEnabled && Bidder!.IsLoading;

    public void SkipLoadOpportunity(string reason, string reasonDetail = "") =>
        new LoadFunnel(type, Main.Adapter.Mediator).SetIsOppSkipped(reason, reasonDetail);

    public void SkipShowOpportunity(Placement? placement, string reason, string reasonDetail = "") =>
        new ShowFunnel(type, Main.Adapter.Mediator, placement).SetIsOppSkipped(reason, reasonDetail);

    protected bool MayShow(Placement? placement) => FindShowRefusal(placement) == null;

    /// <summary>Why nothing may be shown there at all; the order counts.</summary>
    protected (AdSkipReason Reason, string Detail)? FindShowRefusal(Placement? placement) =>
        services.Shield.GetSkipReasonDetail() is { } shielded ? (AdSkipReason.AD_DISABLED, shielded)
        : services.Eligibility.FindRefusal(type, placement) is { } refusal ? (refusal, Supply)
        : null;
}
