using System.Collections;
using static Card;
using static HazardMultiLock.MultiLockReward;

/// <summary>A won game pays for each totem whose locks are all open.</summary>
public partial class Lorvane
{
    private const float TotemTextDistance = 4;

    private (Card Totem, long Coins)[]? totemCoins;

    public IEnumerator DoTotemCompletionSequence(bool wonGame)
    {
        foreach (var (totem, coins) in PayTotems(wonGame))
        {
            ShowBanner(Text.Inst.TranslateIfContains("totem_unlocked"), "SFX_perfectGame");
            PausePlayableCardTimers();
            yield return WaitOrSkip(1.25f);
            totem.PlayMultiLockVanish();
            yield return WaitOrSkip(0.35f);
            var position = camTrans.Exists() ? camTrans.Position + camTrans.Forward * TotemTextDistance - new Vector3(0, 0.1f, 0) : default;
            if (coins > 0)
                ShowWin(coins, position, Text.Inst.TranslateIfContains("totem_bonus") + CoinsTextSpaced, OwnDuration);
            else
                RisingTextFX.RisingText(1, position, Text.Inst.TranslateIfContains("wildcard") + "!", 1);
            yield return WaitOrSkip(1);
            ResumePlayableCardTimers();
        }
    }

    public void TotemCompletionSequenceNoAnim(bool wonGame)
    {
        foreach (var (totem, _) in PayTotems(wonGame))
        {
            PauseAnyMiniMokuTimers();
            totem.PlayMultiLockVanish();
            ResumeAnyMiniMokuTimers();
        }
    }

    /// <summary>Pays once, and tells how much for each totem: 0 stands for a wild card.</summary>
    private (Card Totem, long Coins)[] PayTotems(bool wonGame) => !wonGame ? [] : totemCoins ??=
    [
        .. coreGame.PlayfieldCards().GetAllCards().ToArray()
            .Where(static card => card is { cardType: CardType.HazardMultiLock, hazardMultiLock: { } totem } && totem.IsMultiLockUnlocked())
            .Select(card => (card, PayTotem(card))),
    ];

    private long PayTotem(Card card)
    {
        var reward = card.hazardMultiLock!.multiLockSetting.rewardSettings;
        var sources = Locator.Inst.GetService<ILevelAutoTunerLocalCache>()?.GetLevelAutoTunerGameResultsModel().sources;
        if (reward.GetLevelRewardType(card.multilockState!) == MultiLockRewardType.WildCard)
        {
            Services.Of<IStoreInventory>().ApplyWildDelta(1, "totem", true);
            sources?.totemWild += 1;
            return 0;
        }
        var coins = EarnTokens(reward.percentageOfEntryCost * Services.Of<IBetUpService>().GetBetUpForTotemBonus().GetCurMultiplier());
        totemBonus += coins;
        Services.Of<IFriendChallengeGameScoreService>().InGameCoinProgress_CompletionBonus(coins);
        sources?.totemBonus = (int)coins;
        return coins;
    }
}
