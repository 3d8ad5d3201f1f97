using Ads;
using Brontal;
using LorvaneGame.GDPR;

/// <summary>What the player's consents mean for films and advertising.</summary>
public static class AdsConsent
{
    /// <summary>The player's record has come from the server.</summary>
    public static bool IsKnown => ZOZNetworkUtil.Inst is { IsSynced: true };

    /// <summary>Whether data may be used for advertising.</summary>
    public static bool HasUserConsented => PlayerData.GetPlayerData().gdprData is { IsInEU: true } consent
        ? MayUseData(consent) : CorePackage.ConsentApi?.IsGranted(PlayerConsentData.DataSharing) == true;

    /// <summary>In Europe, refusing switches a kind off, unless it needs no data. The switches of the live configuration stay as they are.</summary>
    public static bool TurnsOff(AdType kind) => !IsKnown
        || PlayerData.GetPlayerData().gdprData is { IsInEU: true } consent && !MayUseData(consent) && !NeedsNoData(kind);

    /// <summary>In Europe the player may have answered on another device. The SDK then goes by that, too.</summary>
    public static void TellSdk()
    {
        var player = PlayerData.GetPlayerData();
        if (player.gdprData is not { IsInEU: true, GameConsentOK: true } consent || CorePackage.ConsentApi is not { } sdk)
            return;
        // With the player comes his earlier answer here, which must not follow this one.
        if (CorePackage.CoreApi is { } core && core.UserId != player.userId)
            core.SetProfileUserId(player.userId);
        if (sdk.IsGranted(PlayerConsentData.DataSharing) != consent.AdsConsentOK)
            sdk.SetDataSharingGranted(consent.AdsConsentOK);
    }

    /// <summary>A refusal holds at once, a consent when the backend has it.</summary>
    private static bool MayUseData(IGDPRPlayerData consent) => consent is { HasConsentedToAds: true, AdsConsentOK: true };

    private static bool NeedsNoData(AdType kind) => LorvaneGlobals.Inst?.adsCfg is { gdprForcedOverridesHaveBeenDetermined: true } ads && kind switch
    {
        AdType.RewardVideo or AdType.Interstitial or AdType.Banner => ads.gdprForcedOverride_AlMax,
        AdType.OfferWall => ads.gdprForcedOverride_OfferWall,
        _ => false,
    };
}
