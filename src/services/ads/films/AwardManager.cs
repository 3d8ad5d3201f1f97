using System.Collections;
using System.Globalization;

namespace Ads;

/// <summary>Pays for films. What a film will pay is noted from before it begins until it is paid; what the end of the program cut off comes at the next start.</summary>
public static class AwardManager
{
    /// <summary>The button that led here has gone down by then.</summary>
    private const float Pause = 0.35f;

    private const float MapCheck = 0.5f;
    private const int UsualAmount = 1000;
    private const string Source = "ads";

    /// <summary>What the note says of a film.</summary>
    private const int None = 0, Running = 1, Seen = 2;

    private const string State = "ARAdOpened", Amount = "ARAdRewardAmount", Kind = "ARAdRewardType", Place = "ARAdPlacement";

    private static readonly ICustomLogger adLogger = AdLogger.Inst(nameof(AwardManager));

    private static IOwnPrefsService PlayerPrefs => Services.Of<IOwnPrefsService>();

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    /// <summary>The film runs, too, if nothing can be noted.</summary>
    public static void StoreAdDetailsIncaseOfRecovery(int rewardAmount, AdAwardType adAwardType, string placement) => AdLogger.Try(
        $"Exception in StoreAdDetailsIncaseOfRecovery-rewardAmount:{rewardAmount}, adAwardType:{adAwardType}, placement:{placement}", () =>
        {
            PlayerPrefs.SetInt(Amount, rewardAmount);
            PlayerPrefs.SetInt(Kind, (int)adAwardType);
            PlayerPrefs.SetString(Place, placement);
            SetAdRecoveryFlag(true);
        });

    /// <summary>Whether a film is running that would have to be paid.</summary>
    public static void SetAdRecoveryFlag(bool on) => Note(on ? Running : None);

    /// <summary>It was seen to its end, and counted. Now it has to be paid.</summary>
    public static void NoteSeen()
    {
        if (PlayerPrefs.GetInt(State, None) != None)
            Note(Seen);
    }

    /// <summary>Pays the film that the end of the program cut off, or whose reward it took. The note goes first: better not paid than paid twice.</summary>
    public static IEnumerator AdCrashRecoveryHandler()
    {
        var state = PlayerPrefs.GetInt(State, None);
        if (LorvaneGlobals.Inst?.adsCfg is not { adRecoveryOn: true } || state == None)
            yield break;
        yield return new CoroutineExceptionHandler(static exception => adLogger.ErrorLog("Exception processing AdCrashRecoveryHandler", exception));
        var (kind, placement, amount) = ((AdAwardType)PlayerPrefs.GetInt(Kind, 0), PlayerPrefs.GetString(Place, ""), PlayerPrefs.GetInt(Amount, 0));
        SetAdRecoveryFlag(false);
        AdLogger.Try("Exception processing FinalizeAdRecovery", () =>
        {
            if (state == Running)
                AdRewardVideoController.Inst.RecordAdWatched(placement, true);
            UIAnalyticHelper.SendLegacyUIEvent("reward_ads", "adrecovery", AdRewardVideoController.VendorName, placement);
        });
        while (!HomeMap.IsFree)
            yield return MapCheck;
        switch (kind)
        {
            case AdAwardType.Coins:
                AwardCoinsWithDialogUX(placement, amount < 1 ? UsualAmount : amount);
                break;
            case AdAwardType.FreePlay:
                Thank("watch_message_free_play", 1, () => AwardOneFreePlay());
                break;
            case AdAwardType.Wild:
                Thank("watch_message_wild", 1, () => AwardWild(1));
                break;
            default:
                adLogger.ErrorLog($"Error in AdCrashRecoveryHandler, award type of:{kind} not defined in handler");
                break;
        }
    }

    /// <summary>Thanks the player, and pays when he has read it.</summary>
    public static void AwardCoinsWithDialogUX(string placement, int amount, AdType adType = AdType.RewardVideo, Action<int>? callback = null) =>
        Thank("watch_message", amount, () =>
        {
            AdLogger.Try("Exception calling callback:", () => callback?.Invoke(amount));
            Dialogs.ShowTokenFlyOverToBalance(false, true);
            AwardCoins(placement, amount, adType);
        });

    /// <summary>Where the player has already seen what he wins.</summary>
    public static void AwardCoinsWithoutDialogUX_Async(string placement, int amount) => UpdateMgr.Inst.StartSequence(DoAwardCoins(placement, amount));

    public static void AwardOneFreePlay() => AdLogger.Try("Exception processing AwardOneFreePlay", static () =>
    {
        SetAdRecoveryFlag(false);
        StoreInventory.Inst.ApplyEntryTicketDelta(1, Source, true);
    });

    public static void AwardWild(int number) => AdLogger.Try("Exception processing AwardWild", () =>
    {
        SetAdRecoveryFlag(false);
        StoreInventory.Inst.ApplyWildDelta(number, Source, true);
    });

    /// <summary>The alert after each film.</summary>
    public static void Thank(string message, int count, Action? callback) => Thank(
        string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(message), count.Grouped()), callback);

    /// <inheritdoc cref="Thank(string, int, Action?)"/>
    public static void Thank(string translated, Action? callback) => Dialogs.Alert("watch_thankyou", translated, "ok", callback, isMessageTranslated: true);

    private static IEnumerator DoAwardCoins(string placement, int amount)
    {
        yield return Pause;
        Dialogs.ShowTokenFlyOverToBalance(false, true);
        AwardCoins(placement, amount, AdType.RewardVideo);
    }

    private static void Note(int state)
    {
        PlayerPrefs.SetInt(State, state);
        PlayerPrefs.Save();
    }

    private static void AwardCoins(string placement, int amount, AdType adType) => AdLogger.Try("Exception processing AwardCoins", () =>
    {
        SetAdRecoveryFlag(false);
        PlayerData.GetPlayerData().ChangeCoins(new PlacementRewardTokenAdjustment(
            amount, adType == AdType.RewardVideo ? "ad_video_rewards" : "ad_interstitial_rewards", placement), true, false, true, false, false);
    });
}
