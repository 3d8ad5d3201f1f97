using System.Collections;
using static Card;
using static HazardMultiLock.MultiLockReward;

/// <summary>A won game pays for each totem whose locks are all open.</summary>
public partial class Lorvane
{
    private const float TotemTextDistance = 4;

    public IEnumerator DoTotemCompletionSequence(bool wonGame)
    {
        foreach (var totem in OpenTotems(wonGame))
        {
            ShowBanner(Text.Inst.TranslateIfContains("totem_unlocked"), "SFX_perfectGame");
            PausePlayableCardTimers();
            yield return WaitOrSkip(1.25f);
            totem.PlayMultiLockVanish();
            yield return WaitOrSkip(0.35f);
            Guarded(() => PayTotem(totem, false));
            yield return WaitOrSkip(1);
            ResumePlayableCardTimers();
        }
    }

    public void TotemCompletionSequenceNoAnim(bool wonGame)
    {
        foreach (var totem in OpenTotems(wonGame))
        {
            PauseAnyMiniMokuTimers();
            totem.PlayMultiLockVanish();
            Guarded(() => PayTotem(totem, true));
            ResumeAnyMiniMokuTimers();
        }
    }

    private Card[] OpenTotems(bool wonGame) => !wonGame ? [] :
    [
        .. coreGame.PlayfieldCards().GetAllCards().ToArray()
            .Where(static card => card is { cardType: CardType.HazardMultiLock, hazardMultiLock: { } totem } && totem.IsMultiLockUnlocked()),
    ];

    private void PayTotem(Card card, bool noAnim)
    {
        var reward = card.hazardMultiLock!.multiLockSetting.rewardSettings;
        var sources = Locator.Inst.GetService<ILevelAutoTunerLocalCache>()?.GetLevelAutoTunerGameResultsModel().sources;
        var position = camTrans.Exists() ? camTrans.Position + camTrans.Forward * TotemTextDistance - new Vector3(0, 0.1f, 0) : default;
        if (reward.GetLevelRewardType(card.multilockState!) == MultiLockRewardType.WildCard)
        {
            Services.Of<IStoreInventory>().ApplyWildDelta(1, "totem", true);
            sources?.totemWild += 1;
            if (!noAnim)
                RisingTextFX.RisingText(1, position, Text.Inst.TranslateIfContains("wildcard") + "!", 1);
            return;
        }
        var percent = reward.percentageOfEntryCost * Services.Of<IBetUpService>().GetBetUpForTotemBonus().GetCurMultiplier();
        var text = noAnim ? "" : Text.Inst.TranslateIfContains("totem_bonus") + CoinsTextSpaced;
        var coins = WinTokens(percent, position, text, OwnDuration, noAnim);
        totemBonus += coins;
        Services.Of<IFriendChallengeGameScoreService>().InGameCoinProgress_CompletionBonus(coins);
        sources?.totemBonus = (int)coins;
    }
}
