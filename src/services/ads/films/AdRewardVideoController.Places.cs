using System.Globalization;
using Ads;
using Amounts = Ads.FreeCoinsAwardAmountService;
using Place = AdVideo.GamePlacement;

/// <summary>What each place does with a film that was seen.</summary>
public sealed partial class AdRewardVideoController
{
    private static readonly Place[] ChestsAndTreasure = [Place.WOODCHEST, Place.STARCHEST, Place.CATCHZUV];

    /// <summary>The coins of the last film that a chest has offered.</summary>
    public int woodChestrewardVideoAward { get; private set; } = 1000;

    /// <inheritdoc cref="woodChestrewardVideoAward"/>
    public int starChestrewardVideoAward { get; private set; } = 1000;

    /// <summary>The plain film of the free coins.</summary>
    public void ShowFreeCoinsVideo(Action? finalCallback)
    {
        var amount = Amounts.DefaultAmount;
        Play(new(Place.FREE_COINS) { Asked = nameof(ShowFreeCoinsVideo), CanLoop = true, RecoveryAmount = amount },
            watched => Pay("free_coins", watched * amount, finalCallback, finalCallback));
    }

    /// <summary>A film on the way of the day's films, which has a limit of its own. The callback hears whether it was seen, and pays.</summary>
    public void ShowGamificationV1MeteredAdVideo(AdAwardType adAwardType, int adRecoveryRewardAmount, Action<bool> finalCallback) =>
        Play(new(Place.FREE_COINS_GAMIFICATION)
        {
            Asked = nameof(ShowGamificationV1MeteredAdVideo), ObeysCap = false, RecoveryAmount = adRecoveryRewardAmount, RecoveryType = adAwardType,
        }, watched => finalCallback(watched > 0));

    /// <summary>A film that is followed by cards. The callback hears whether it was seen, and pays.</summary>
    public void ShowGamificationV2AdVideo(int adRecoveryRewardAmount, Action<bool> finalCallback) =>
        Play(new(Place.FREE_COINS_GAMIFICATION) { Asked = nameof(ShowGamificationV2AdVideo), RecoveryAmount = adRecoveryRewardAmount },
            watched => finalCallback(watched > 0));

    /// <summary>Campaigns call it by name.</summary>
    public void ShowDailyAdVideo()
    {
        var amount = Config?.adPopRewardAmount ?? 1000;
        Play(new(Place.POPUP) { Asked = nameof(ShowDailyAdVideo), CanLoop = true, RecoveryAmount = amount }, watched => Pay("popup", watched * amount));
    }

    public void ShowWoodChestRewardVideo(Action? finalCallback) =>
        ShowChestVideo(Place.WOODCHEST, woodChestrewardVideoAward = Amounts.RandomWinningAwardForLastAdWatched(), finalCallback);

    public void ShowStarChestRewardVideo(Action? finalCallback) =>
        ShowChestVideo(Place.STARCHEST, starChestrewardVideoAward = Amounts.RandomWinningAwardForLastAdWatched(), finalCallback);

    /// <summary>For chests and the buried treasure.</summary>
    /// <param name="finalCallback">Hears what the film has paid; 0 if it wasn't seen, so that the player may try again.</param>
    public void ShowRewardVideoFor(Place gamePlacement, Action<int>? finalCallback)
    {
        if (!ChestsAndTreasure.Contains(gamePlacement))
            throw new NotSupportedException($"Invalid call to ShowRewardVideoFor with placement: {gamePlacement}");
        var amount = Amounts.RandomWinningAwardForLastAdWatched();
        Play(new(gamePlacement) { RecoveryAmount = Amounts.DefaultAmount }, watched =>
        {
            if (watched > 0)
            {
                AwardManager.AwardCoinsWithDialogUX(AdVideo.NameOf(gamePlacement), amount, callback: finalCallback);
                return;
            }
            HOKU.Warn($"ShowRewardVideoFor {gamePlacement}: ad was NOT watched", HOKU.Topic.ADS);
            finalCallback?.Invoke(0);
        });
    }

    /// <summary>Brings a ticket.</summary>
    public void ShowFreePlayRewardVideo(Action? finalCallback) => PlayForCaller(Place.FREEPLAY, () => AwardManager.Thank("watch_message_free_play", 1, () =>
    {
        AwardManager.AwardOneFreePlay();
        finalCallback?.Invoke();
    }));

    /// <summary>The callback comes only if the film was seen, and brings new tributes.</summary>
    public void ShowTributeRewardVideo(Action? finalCallback) => PlayForCaller(Place.TRIBUTE, finalCallback);

    /// <summary>The callback comes only if the film was seen, and brings a medallion.</summary>
    public void ShowShrineRewardVideo(Action? finalCallback) => PlayForCaller(Place.SHRINE, finalCallback);

    /// <summary>The results of the next game bring the points.</summary>
    public void ShowClubPointsRewardVideo(Action? finalCallback) => PlayForCaller(Place.CLUBPOINTS, () =>
    {
        Report("ad_watched_clubpoints", "clubpoints", true);
        TellClubPoints();
        finalCallback?.Invoke();
    });

    private static void TellClubPoints() => AwardManager.Thank(string.Format(CultureInfo.CurrentCulture,
        Text.Inst.TranslateIfContains("club_point_multiplier_desc"), Config?.pregameRVConfig.clubPointsMultiplier), null);

    /// <summary>Thanks, and pays when the player has read it.</summary>
    private static void Pay(string placement, int amount, Action? paid = null, Action? unpaid = null)
    {
        if (amount < 1)
        {
            unpaid?.Invoke();
            return;
        }
        AwardManager.Thank("watch_message", amount, () =>
        {
            AwardManager.AwardCoinsWithoutDialogUX_Async(placement, amount);
            paid?.Invoke();
        });
    }

    private void ShowChestVideo(Place chest, int amount, Action? finalCallback) =>
        Play(new(chest) { RecoveryAmount = Amounts.DefaultAmount }, watched => Pay("popup", watched * amount, finalCallback));

    /// <summary>Nothing is noted for the next start: what the caller gives can't be given later.</summary>
    private void PlayForCaller(Place place, Action? seen) => Play(new(place), watched =>
    {
        if (watched > 0)
            seen?.Invoke();
    });
}
