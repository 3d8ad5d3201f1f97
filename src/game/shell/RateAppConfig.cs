public interface IRateAppConfigSO
{
    string CampaignId { get; }

    bool ShowAsDip { get; }

    string DipRateAppScreenImgUrl { get; }
}

/// <summary>How players are asked for a rating.</summary>
public class RateAppConfig : ValidatedScriptableObject, IRateAppConfigSO
{
    public string campaignId = "";

    /// <summary>The prompt comes as a campaign's pop-up instead.</summary>
    public bool showAsDip;
    public string dipRateAppScreenImgUrl = "";

    public static RateAppConfig? Inst => LorvaneGlobals.Inst?.rateAppConfig;

    public string CampaignId => campaignId;

    public bool ShowAsDip => showAsDip;

    public string DipRateAppScreenImgUrl => dipRateAppScreenImgUrl;

    /// <summary>Who has rated, or answered the campaign, isn't asked again.</summary>
    public bool CanSeeRateAppV2() => !HasRatedAppWithRateAppV1() && !HasInteractedWithRateAppV2();

    public static bool HasRatedAppWithRateAppV1() => RateLorvaneSavedData.Load().ratedApp;

    public bool HasInteractedWithRateAppV2() =>
        DIPSCampaignPlayerData.Inst.TryGetByCampaignId<DIPSCampaignInstanceData>(campaignId) is { } campaign && campaign.GetNumButtonClicks() != 0;
}
