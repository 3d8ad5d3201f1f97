/// <summary>What a form begins with.</summary>
public interface IPrivacyModel
{
    bool HasPassedAgeGateAndAgreedToPrivacyPolicyAndTOS { get; }

    int TosConsentVersion { get; }

    GDPRLocalizationConfig GetConfig();
}

/// <summary>Terms that have changed since count as not accepted.</summary>
public class PrivacyModel(ITOSPlayerData player, GDPRLocalizationConfig texts, bool isTosOutOfDate) : IPrivacyModel
{
    /// <summary>
    /// Fixed when the model is made, so later changes to the record do not show. An accepted record
    /// still gives false when the terms are out of date.
    /// </summary>
    public bool HasPassedAgeGateAndAgreedToPrivacyPolicyAndTOS { get; } = !isTosOutOfDate && player.AgeGatePrivacyPolicyTOSOK;

    public int TosConsentVersion { get; } = player.TosConsentVersion;

    public GDPRLocalizationConfig GetConfig() => texts;
}

public sealed class GDPRModel(LorvaneGame.GDPR.IGDPRPlayerData player, GDPRLocalizationConfig texts, bool isTosOutOfDate)
    : PrivacyModel(player, texts, isTosOutOfDate)
{
    public bool HasConsentedToGame { get; } = player.GameConsentOK;

    public bool HasConsentedToAds { get; } = player.AdsConsentOK;
}

/// <summary>The backend answers with one as well, which nobody reads.</summary>
public sealed class CCPAModel : ZOZMetaDataModel, IPrivacyModel
{
    private readonly PrivacyModel? model;

    /// <summary>
    /// Leaves the inner model null; the properties then answer with false, -1, no residency and
    /// blank texts instead of throwing.
    /// </summary>
    public CCPAModel()
    {
    }

    /// <summary>
    /// Wraps a PrivacyModel because the base class is already taken, so the rule for outdated terms
    /// stays in one place.
    /// </summary>
    public CCPAModel(LorvaneGame.CCPA.ICCPAPlayerData player, GDPRLocalizationConfig texts, bool isTosOutOfDate) =>
        (model, IsCaResident) = (new PrivacyModel(player, texts, isTosOutOfDate), player.IsCaResident);

    public bool HasPassedAgeGateAndAgreedToPrivacyPolicyAndTOS => model?.HasPassedAgeGateAndAgreedToPrivacyPolicyAndTOS == true;

    /// <summary>
    /// Without a record, -1 is below any terms version from 0 up, so ConsentForm does not treat it
    /// as current.
    /// </summary>
    public int TosConsentVersion => model?.TosConsentVersion ?? -1;

    public bool? IsCaResident { get; }

    public GDPRLocalizationConfig GetConfig() => model?.GetConfig() ?? new GDPRLocalizationConfig();
}
