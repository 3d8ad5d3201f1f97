namespace Ads;

/// <summary>The way of the day's films: small rewards for the first ones, and a prize for the last. It begins anew each day.</summary>
public sealed class GamificationMeter(AdsCfg.FreeCoinsGamificationConfig config)
{
    public const string Coins = "Tokenchest", FreePlay = "FreePlay", Wild = "Wild";

    private int? finalReward;

    public static int AdsConsumed => AdVideo.CountToday("ad_watched_free_coins_gamification");

    public bool IsEnabled => config.enabled;

    public int AdsAllowedWithinFlow => config.numAdsAllowedWithinFlow;

    public int NumOfAdsRemaining => Math.Max(AdsAllowedWithinFlow - AdsConsumed, 0);

    /// <summary>All films of the way were seen today.</summary>
    public bool IsInCoolDown => NumOfAdsRemaining == 0;

    public int InterimRewardAmount => config.rewardAmountPerAd;

    public string FinalRewardType => config.finalRewardType;

    /// <summary>The most that can be drawn.</summary>
    public int FinalRewardMaxAmount => From > To ? config.rewardAmountFinalAdTopOfRange : Math.Max(From, To - 1) * 100;

    public int AdRecoveryAmount => config.adRecoveryAmount;

    /// <summary>The next film is the last, or it was seen.</summary>
    public bool IsAtFinalReward => NumOfAdsRemaining <= 1;

    public AdAwardType NextRewardType => !IsAtFinalReward ? AdAwardType.Coins : FinalRewardType switch
    {
        FreePlay => AdAwardType.FreePlay,
        Wild => AdAwardType.Wild,
        _ => AdAwardType.Coins,
    };

    /// <summary>In whole hundreds below the top of the range.</summary>
    private int From => config.rewardAmountFinalAdBottomOfRange / 100;

    private int To => config.rewardAmountFinalAdTopOfRange / 100;

    /// <summary>It stays the same once it is drawn, as the note for a film that is cut off names it before it is paid.</summary>
    public int FinalRewardAmount()
    {
        if (finalReward == null && From > To)
            HOKU.Error("Error Calculating random number for FinalRewardAmount, defaulting to highest allowed in range", HOKU.Topic.ADS);
        return finalReward ??= From > To ? FinalRewardMaxAmount : Chance.Range(From, To) * 100;
    }
}
