/*
 * Hands out a daily gift of coins, and of wilds if the config has them, without a film. OnEnabled
 * fills in the amounts and sets the button by today's count of collections; Collect checks that
 * count again and leads through one or two dialogs. Coins are paid when the first dialog calls
 * back, wilds when the second does, so the press itself pays nothing.
 */
using System.Globalization;

namespace Ads;

/// <summary>Where no films are shown, each day brings some coins without one.</summary>
public sealed class FreeCoinsAdAltController : Component
{
    private const string Placement = "ad_alternative", Collected = "ad_alternative_collected";

    public BetterButton? collectBtn;
    public GameObject? DisabledButtonObj;
    public GameObject? EnabledButtonobj;
    public GameObject? adAltWildRewardGrp;
    public Label? adAltCoinAmount;
    public Label? adAltWildLabel;

    private static AdsCfg Config => LorvaneGlobals.Inst!.adsCfg!;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    private static bool IsUnderCollectCap => AdVideo.CountToday(Collected) < 1;

    public void Collect()
    {
        if (!IsUnderCollectCap)
            return;
        // The button goes dead before the dialog opens, since the coins are paid and reported only
        // in its callback.
        SetCollectState(false);
        // Read once, so that the amount shown is the amount paid.
        var (coins, wilds) = (Config.adAlternativeAwardAmount, Config.adAlternativeAwardAmountWild);
        Tell("vip_daily_coins_x", coins, () =>
        {
            Dialogs.ShowTokenFlyOverToBalance(false, true);
            UIAnalyticHelper.SendLegacyUIEvent("reward_ads", Collected, "vexo", Placement);
            PlayerData.GetPlayerData().ChangeCoins(new PlacementRewardTokenAdjustment(coins, Placement, Placement), true, false, true, false, false);
            // The second dialog opens from the callback of the first, after the coins; with 0
            // wilds it is left out.
            if (wilds > 0)
                Tell("vip_bonus_wild_x", wilds, () => AwardManager.AwardWild(wilds));
        });
    }

    /// <summary>The panel opens.</summary>
    protected override void OnEnabled()
    {
        // Until AfterBarrier holds, labels and button stay as they were.
        if (!Services.Of<IBarrierService>().AfterBarrier)
            return;
        var wilds = Config.adAlternativeAwardAmountWild;
        adAltCoinAmount!.Text = Config.adAlternativeAwardAmount.Grouped();
        adAltWildRewardGrp!.SetActive(wilds > 0);
        adAltWildLabel!.Text = $"+{wilds}";
        SetCollectState(IsUnderCollectCap);
    }

    private static void Tell(string message, int amount, Action callback) => Dialogs.Alert("daily_bonus", string.Format(CultureInfo.CurrentCulture,
        Text.Inst.TranslateIfContains(message), amount.Grouped()), "ok", callback, isMessageTranslated: true);

    private void SetCollectState(bool canCollect)
    {
        collectBtn!.Interactable = canCollect;
        EnabledButtonobj!.SetActive(canCollect);
        DisabledButtonObj!.SetActive(!canCollect);
    }
}
