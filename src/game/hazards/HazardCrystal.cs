/*
 * Tracks which of the four suit corners on a crystal card are filled and plays the matching
 * animations. SetCrystalHazard empties the corners and switches the objects on;
 * PlayClearCrystalHazardSingle then fills one corner at a time, and the query methods read the
 * same crystalSuitLockDict. The display, vanish and completion methods hand an iterator to
 * UpdateMgr, so they return before their animation is over. crystalHazardSetting has to be filled
 * in before the objects are switched on, since its reward type decides which reward object shows.
 */
using System.Collections;

/// <summary>The crystal: a corner for each suit, to be filled by cards of that suit.</summary>
public class HazardCrystal : Component
{
    private static readonly Card.Suit[] Suits = [Card.Suit.Spade, Card.Suit.Heart, Card.Suit.Club, Card.Suit.Diamond];

    /// <summary>Switched with its parent and the parent above.</summary>
    public GameObject? hazardCrystalGO;

    public GameObject? hazardCrystalPropGO;
    public GameObject? rewardWildGO;
    public GameObject? rewardCoinPileGO;
    public Animator? hazardCrystalAnimator;
    public Animator? spadeAnimator;
    public Animator? heartAnimator;
    public Animator? diamondAnimator;
    public Animator? clubAnimator;

    [NotStored]
    public CrystalHazardSetting crystalHazardSetting;

    /// <summary>True for each suit whose corner is filled.</summary>
    [NotStored]
    public Dictionary<Card.Suit, bool> crystalSuitLockDict = new(4);

    private Card? card;

    public CrystalHazardReward rewardSettings => crystalHazardSetting.rewardSettings;

    /// <summary>
    /// Looked up at the first use and kept, so the component must sit below its card by then.
    /// </summary>
    private Card Owner => card ??= GameObject.GetComponentInParent<Card>(true)!;

    public void SetCrystalHazard(bool isTutorial)
    {
        foreach (var suit in Suits)
            crystalSuitLockDict[suit] = false;
        EnableCrystalHazardGOs(true);
    }

    public void EnableCrystalHazardGOs(bool enable)
    {
        // The card's own rank and suit show exactly when the crystal does not.
        Owner.ShowRankAndSuit(!enable, !enable);
        hazardCrystalGO.ShowHolders(enable);
        var isWild = rewardSettings.rewardType == CrystalHazardReward.CrystalRewardType.WildCard;
        rewardWildGO.SetActiveIfThere(enable && isWild);
        rewardCoinPileGO.SetActiveIfThere(enable && !isWild);
        // Switching on leaves the prop alone, because DoPlayCrystalHazardDisplay shows it after a
        // short wait.
        if (!enable)
            hazardCrystalPropGO.SetActiveIfThere(false);
    }

    /// <summary>
    /// A suit with no entry yet reads as false and so counts as locked; Suit.None is no corner and
    /// never does.
    /// </summary>
    public bool IsSuitLocked(Card.Suit suit) => suit != Card.Suit.None && !crystalSuitLockDict.GetValueOrDefault(suit);

    public bool IsAnyPassedInSuitLocked(Card.Suit[] suits) => Array.Exists(suits, IsSuitLocked);

    public void UnlockSuit(Card.Suit suit) => crystalSuitLockDict[suit] = true;

    /// <summary>
    /// Looks at stored entries alone, so an empty dictionary gives true. The answer means something
    /// once SetCrystalHazard has stored false for the four suits.
    /// </summary>
    public bool IsCrystalHazardUnlocked() => !crystalSuitLockDict.ContainsValue(false);

    public int CountSuitsLocked() => Suits.Count(IsSuitLocked);

    public void PlayClearCrystalHazardSingle(Card.Suit suit)
    {
        if (!Suits.Contains(suit))
        {
            HOKU.Warn($"Crystal Hazard input suit is not matching. Input: {suit}", HOKU.Topic.NONE);
            return;
        }
        // A corner that is already filled doesn't play its animation again.
        if (!IsSuitLocked(suit))
            return;
        AnimatorHelper.PlayAnimation(CornerOf(suit), "CornerFilled");
        UnlockSuit(suit);
    }

    /// <summary>
    /// Fills the corners without any animation, unlike PlayClearCrystalHazardSingle.
    /// </summary>
    public void UnlockAllLocksLogicOnly()
    {
        foreach (var suit in Suits)
            UnlockSuit(suit);
    }

    public void PlayCrystalHazardDisplay() => UpdateMgr.Inst.StartSequence(DoPlayCrystalHazardDisplay());

    public void PlayCrystalHazardVanish() => UpdateMgr.Inst.StartSequence(DoPlayCrystalHazardVanish());

    public void PlayClearCrystalHazardComplete() => UpdateMgr.Inst.StartSequence(DoPlayClearCrystalHazardComplete());

    /// <summary>
    /// The last arm takes whatever is not spade, heart or club. The caller has already turned away
    /// suits outside Suits, so here that means diamond.
    /// </summary>
    private Animator? CornerOf(Card.Suit suit) => suit switch
    {
        Card.Suit.Spade => spadeAnimator,
        Card.Suit.Heart => heartAnimator,
        Card.Suit.Club => clubAnimator,
        _ => diamondAnimator,
    };

    private IEnumerator DoPlayCrystalHazardDisplay()
    {
        yield return 0.25f;
        hazardCrystalPropGO.SetActiveIfThere(true);
        // The card may have been switched off during the wait; the animation is then skipped.
        if (hazardCrystalGO is { ActiveInHierarchy: true })
            AnimatorHelper.PlayAnimation(hazardCrystalAnimator, "crystalCard_showUp");
        yield return null;
    }

    private IEnumerator DoPlayCrystalHazardVanish()
    {
        // Runs as a sequence of its own, so the completion animation has a head start of 0.5
        // before the card drops.
        PlayClearCrystalHazardComplete();
        yield return 0.5f;
        Owner.PlayDropTopWasteAnim(null, null);
        yield return null;
    }

    private IEnumerator DoPlayClearCrystalHazardComplete()
    {
        AnimatorHelper.PlayAnimation(hazardCrystalAnimator, "crystalCard_complete");
        yield return null;
    }

    [Serializable]
    public record struct CrystalHazardSetting
    {
        public CrystalHazardReward rewardSettings;
    }

    [Serializable]
    public record struct CrystalHazardReward
    {
        public enum CrystalRewardType
        {
            PercentageOfEntryCost = 0,
            WildCard = 1,
        }

        public CrystalRewardType rewardType;
        public float percentageOfEntryCost;
    }
}
