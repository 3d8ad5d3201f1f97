/*
 * Decides whether a rewarded film may be offered in a place and gives a reason with each refusal.
 * EligibleFor goes from the general switches over the daily limits to the vendor's supply, and
 * last to the rules of the place itself. The first check that fails decides the reason, so the
 * order of the checks shapes what callers see. The methods for single places can also be called
 * directly, but then skip the general checks.
 */
using Brontal.Ads;
using static Brontal.Ads.AdSkipGameReason;
using AdCapping = Ads.AdCapping;
using AdType = Ads.AdType;

/// <summary>Whether a film may be offered in a place now, and if not, why.</summary>
public sealed record AdsEligibility(bool IsEligible, AdSkipGameReason AdSkipGameReason, string ReasonDetail)
{
    /// <summary>
    /// Shared by all positive answers. Its skip reason means nothing here, so IsEligible has to be
    /// read first.
    /// </summary>
    private static readonly AdsEligibility Eligible = new(true, GAME_LOGIC_SKIP, "eligible");

    public static AdsEligibility EligibleFor(AdVideo.GamePlacement placement, bool useCapLimitCheck)
    {
        var name = AdVideo.NameOf(placement);
        var (films, vendor) = (AdVideo.Inst, AdsBrontalRewardVideoService.Inst);
        if (LorvaneGlobals.Inst?.adsCfg is not { brontalAdsConfig.enabled: true } ads)
            return Not("ads_disabled");
        // Also refuses while the player's record hasn't come from the server, or where his consent
        // rules films out, since IsOn asks AdsConsent too.
        if (!ads.IsOn(AdType.RewardVideo))
            return Not("ad_product_off");
        // GLOBAL always ends here, as it is a total and not a place.
        if (!films.IsAdPlacementEnabled(placement))
            return Not($"rewardVideo_{name}On=false");
        if (useCapLimitCheck && !films.IsUserUnderAdLimit())
            return Not("ad_limited", GAME_AD_TYPE_CAPPED);
        // A place without a limit of its own, such as QUEST, falls back to the global count and
        // limit, so this repeats the check above for it.
        if (useCapLimitCheck && !films.IsUserUnderAdLimitFor(placement))
            return Not($"ad_limited_{name}", GAME_AD_TYPE_CAPPED);
        if (useCapLimitCheck && AdCapping.IsAdConsumptionCapped(AdType.RewardVideo, name))
            return Not($"ad_capped_{name}", GAME_AD_TYPE_CAPPED);
        if (!vendor.VendorInitialized())
            return Not("vendor_not_initialized", GAME_NO_AD_READY);
        if (!vendor.IsAdFillAvailable())
            return Not("inventory_unavailable", GAME_NO_AD_READY);
        return placement switch
        {
            AdVideo.GamePlacement.FREEPLAY => EligibleForFreePlay(),
            AdVideo.GamePlacement.SHRINE => EligibleForShrine(),
            AdVideo.GamePlacement.CLUBPOINTS => EligibleForClubPoints(),
            _ => Eligible,
        };
    }

    /// <summary>Only after a lost game, and for who has played a little today.</summary>
    public static AdsEligibility EligibleForFreePlay()
    {
        if (LorvaneGlobals.Inst?.adsCfg is not { rewardVideoFreePlayOn: true } ads)
            return Not("free_play feature is off");
        // With 3 games required, a player with 2 today is refused and one with 3 passes; the
        // default of 0 refuses nobody.
        if (FlagInventory.Inst.GetTotalNumEvents("num_games", 0, 0) < ads.freePlayGameCountRequired)
            return Not($"User has not played {ads.freePlayGameCountRequired} game(s) yet.", GAME_LOGIC_SKIP);
        if (Lorvane.Inst.OrNull()?.DoesCurrentGameTypeCostCoins() != true)
            return Not("current game does not require coins/seasonal event", GAME_LOGIC_SKIP);
        // Missing results don't refuse, unlike a missing Lorvane above.
        if (LorvaneResults.Inst.OrNull() is { wonLastGame: true })
            return Not("player won last game", GAME_LOGIC_SKIP);
        return StoreInventory.Inst.entryTicketCount.Data > 0 ? Not("free tickets already available", GAME_LOGIC_SKIP) : Eligible;
    }

    public static AdsEligibility EligibleForShrine() =>
        StoreInventory.Inst.tsMedallionCount.Data > 0 ? Not("UserMedallionCount>0", GAME_LOGIC_SKIP) : Eligible;

    /// <summary>Where nothing else multiplies the club's points.</summary>
    public static AdsEligibility EligibleForClubPoints()
    {
        if (LorvaneGlobals.Inst?.adsCfg is not { rewardVideoClubPointsOn: true } ads)
            return Not("club points reward video feature is off");
        if (string.IsNullOrEmpty(ClubsCachedDataCenter.Inst.MyClubId))
            return Not("player has no club id");
        if (ClubPerksCfgManager.Inst.CurrentEvent == null)
            return Not("current level does not have club perks");
        if (StoreInventory.Inst.GetBoosterCardCount("ClubPointBooster") > 0)
            return Not("player has club point boost cards");
        if (Services.Of<IMultiplierEventConfig>() is var multiplier && multiplier.IsEventActive() && multiplier.GetEventType() == MultiplierEventType.CLUB_POINTS)
            return Not("multiplier event in progress");
        if (Lorvane.Inst.OrNull()?.GetCurrentTrackAndLevel() is not { } level)
            return Not("no current level");
        if (ClubPerkTributeManager.Inst.LevelContainTributes(level.trackId, level.level))
            return Not("current level has tributes and bonus club points");
        // Compares whole entries as text and ignores the track: "1,2,3" excludes level 2 of every
        // track but not level 12, and a space after a comma would keep an entry from matching.
        return ads.pregameRVConfig.clubPointsExcludeLevels.Split(',').Contains($"{level.level}")
            ? Not("current level excluded from club points reward video") : Eligible;
    }

    private static AdsEligibility Not(string why, AdSkipGameReason reason = GAME_USER_NOT_ELIGIBLE) => new(false, reason, why);
}
