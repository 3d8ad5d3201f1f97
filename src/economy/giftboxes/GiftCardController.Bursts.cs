/*
 * Plays the coins and gems that burst from a card, and runs the card that offers a video. A click
 * asks for the video of whichever chest GiftBoxRewardManager has enabled, with ShowVideoReward as
 * the callback. That method flips the card, writes the award and starts the coin burst, which
 * flies to the target stored by SetupGiftCard.
 */
using System.Collections;

/// <summary>What flies out of a card, and the card that plays a video.</summary>
public partial class GiftCardController
{
    private const float CoinPause = 0.3f;

    /// <summary>Coins of a locked card stay where they are.</summary>
    public IEnumerator PlayCoinBurst(Transform? parent)
    {
        yield return CoinPause;
        // The lock is read after the pause, so a card that is locked meanwhile sends no coins. A
        // missing lockObj counts as unlocked.
        if (flyCoins.Exists() && lockObj.OrNull()?.ActiveSelf != true)
            flyCoins.Fly(coinImgTrans, coinText, withAnim: true, null, updateVexoHud: false, isEffectForPrizeMatch: false, parent, null, null);
    }

    /// <summary>
    /// Unlike coins, gems fly without a pause and without a look at lockObj.
    /// </summary>
    public IEnumerator PlayGemBurst(Transform? parent)
    {
        if (!flyCoins.Exists())
            yield break;
        (flyCoins.coinSplashPrefab, flyCoins.startSFX) = (gemBurstPrefab, gemSFX);
        flyCoins.Fly(null, null, withAnim: false, null, updateVexoHud: false, isEffectForPrizeMatch: false, parent, null, null);
    }

    public void OnClickRewardVideoCard()
    {
        if (GiftBoxRewardManager.Inst is not { } dialog || !dialog.Exists())
            return;
        if (dialog.isWoodChestRewardVideoEnabled)
            AdRewardVideoController.Inst.ShowWoodChestRewardVideo(ShowVideoReward);
        if (dialog.isStarChestRewardVideoEnabled)
            AdRewardVideoController.Inst.ShowStarChestRewardVideo(ShowVideoReward);
    }

    private void ShowVideoReward()
    {
        // The dialog or this card may be gone by the time the callback comes, so both are checked
        // again.
        if (GiftBoxRewardManager.Inst is not { } dialog || !dialog.Exists() || !this.Exists())
            return;
        dialog.rewardVideoCardFlip();
        var videos = AdRewardVideoController.Inst;
        Write(totalTxt, (dialog.isStarChestRewardVideoEnabled ? videos.starChestrewardVideoAward : videos.woodChestrewardVideoAward)
            .Grouped());
        coinsImg.OrNull()?.GameObject.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, PlayCoinBurst(parent));
    }
}
