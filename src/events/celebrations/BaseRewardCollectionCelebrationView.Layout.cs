/*
 * Builds the rows of a celebration and collects the pictures that will fly later. DoDisplayRewards
 * picks one of two layouts: without a bonus, rows of up to maxRewardsPerRow in a shuffled flying
 * order; with one, the base rewards on the left and the bonus on the right, flying in the order
 * they were laid out. Both go through PopulateAllRewardItemsOnEachRow, which adds a cell and lets
 * ProcessRewardVisuals dress it. The button is switched on last, when rewardObjects is complete.
 */
using System.Collections;

/// <summary>The rewards in their rows.</summary>
public abstract partial class BaseRewardCollectionCelebrationView
{
    private const int BaseRewardsBesideBonus = 2;
    private const int LargeCoinPack = 50_000;
    private const float ButtonDelay = 0.4f;
    private const float BonusDelay = 1;

    private readonly List<GameObject> rows = [];

    /// <summary>
    /// Chooses text and picture by type and then adds the picture to rewardObjects. It also sets
    /// hasCoinReward, on which the end of the flight depends, so an override has to do both or call
    /// this one.
    /// </summary>
    protected virtual void ProcessRewardVisuals(PurchaseCelebrationReward cell, RewardType rewardType, int index, List<RewardItem> list)
    {
        var reward = list[index];
        var amount = reward.amount.Grouped();
        switch (rewardType)
        {
            case RewardType.COIN:
                hasCoinReward = true;
                // 49,999 coins get the first picture, 50,000 and more the second.
                Fill(cell, amount, reward.amount < LargeCoinPack ? COIN_PACK_IMG_KEY_1 : COIN_PACK_IMG_KEY_2);
                break;
            case RewardType.GEM:
                // Small gem amounts stand alone and larger ones get an x: 4 reads "4" and 5 reads
                // "x5".
                Fill(cell, reward.amount < 5 ? amount : "x" + amount, GEM_PACK_IMG_KEY);
                break;
            // Fewer than 5 decorations fail this guard and, as HasOwnLooks does not list the type,
            // end in the default case.
            case RewardType.ANIMAL_SANCTUARY_DECO when reward.amount >= 5:
                Services.Of<IRewardVisualCfg>().SetImageSpriteAndMaterialForRewardItem(reward, cell.rewardImage!, RewardMaterialSetting.Normal, null);
                break;
            case var type when HasOwnLooks(type):
                var look = Services.Of<IRewardVisualCfg>().GetConfig(reward);
                cell.UpdateRewardDisplay("x" + amount, look?.Sprite, look?.GetMaterial(RewardMaterialSetting.Normal));
                break;
            default:
                var isCard = rewardType is RewardType.WILD or RewardType.VOLCANO_CARD or RewardType.TRACK;
                var picture = ShopOfferPrefabs.Inst.OrNull()?.GetSpriteForRewardType(rewardType, reward.rewardSubtype, isCard);
                cell.UpdateRewardDisplay("x" + amount, picture?.sprite, picture?.material);
                break;
        }
        rewardObjects.Add(cell.rewardImage!.GameObject);
    }

    /// <summary>The shop's pictures tell no chest and no timer from another.</summary>
    private static bool HasOwnLooks(RewardType type) => type is RewardType.CSE_POINTS_DOUBLER or RewardType.CSE_FREEPLAYS
        or RewardType.NON_INVENTORY_REWARD or RewardType.CSE_PAID_PLAYS or RewardType.ANIMAL_SANCTUARY_INVENTORY or RewardType.CHEST
        or RewardType.FREEPLAY_TIMER or RewardType.TRIBUTE_TIMER or RewardType.HOLD_CARD_TIMER or RewardType.GOLDEN_MOKU_TIMER
        or RewardType.MORE_CARD_TIMER or RewardType.RSB_TIMER;

    private static void Fill(PurchaseCelebrationReward cell, string text, string imageKey)
    {
        var image = ShopOfferPrefabs.Inst.OrNull()?.GetOfferImageData(imageKey);
        cell.UpdateRewardDisplay(text, image?.sprite, image?.material);
    }

    private IEnumerator DoDisplayRewards()
    {
        if (bonusRewardItems is { Count: > 0 })
            yield return DoDisplayWithBonus(bonusRewardItems);
        else
        {
            // Index 0, 4, 8 and so on opens a row, so 5 rewards give a row of four and a row of
            // one.
            for (var i = 0; i < rewardItems.Count; i++)
                PopulateAllRewardItemsOnEachRow(i % maxRewardsPerRow == 0 ? AddRow() : rows[^1], i, rewardItems, false, false);
            ShuffleRewardsForAnimation();
        }
        yield return ButtonDelay;
        exitButton.OrNull()?.SetActive(true);
    }

    /// <summary>A row reads: two rewards, two empty places for the plus sign, two bonus rewards.</summary>
    private IEnumerator DoDisplayWithBonus(List<RewardItem> bonus)
    {
        // Two base rewards go into a row. With 3 of them, index 2 opens the second row and gets an
        // empty cell after it, so the spacers below begin at the same column in both rows.
        for (var i = 0; i < rewardItems.Count; i++)
            PopulateAllRewardItemsOnEachRow(i % BaseRewardsBesideBonus == 0 ? AddRow() : rows[^1], i, rewardItems, true, false);
        foreach (var row in rows)
            AddSpacers(row, 2);
        plusObjForMultipliedRewards = Instantiate(plusSignObj!, plusSignLocator!);
        for (var i = 0; i < bonus.Count; i++)
        {
            // Bonus rewards fill the existing rows from the top, two in each: indexes 0 and 1 go
            // to row 0, 2 and 3 to row 1.
            var number = i / BaseRewardsBesideBonus;
            // The bonus has outgrown the base rewards. The new row gets four empty cells, two for
            // the missing rewards and two for the plus sign, which keeps the bonus in its columns.
            // The row number grows by one at most, so comparing for equality is enough.
            if (number == rows.Count)
                AddSpacers(AddRow(), BaseRewardsBesideBonus + 2);
            PopulateAllRewardItemsOnEachRow(rows[number], i, bonus, true, true);
        }
        yield return BonusDelay;
    }

    private void PopulateAllRewardItemsOnEachRow(GameObject row, int index, List<RewardItem> list, bool forBonusRewards, bool playBonusAnim)
    {
        // The last reward of an odd list has no partner in its row. An empty cell takes the
        // partner's place: before a bonus reward, after a base reward, so that both stand at the
        // outer edge.
        var isLonely = forBonusRewards && list.Count % 2 != 0 && index == list.Count - 1;
        if (isLonely && playBonusAnim)
            AddSpacers(row, 1);
        var cell = AddCell(row);
        ProcessRewardVisuals(cell, list[index].rewardType, index, list);
        if (isLonely && !playBonusAnim)
            AddSpacers(row, 1);
        if (playBonusAnim)
            AnimatorHelper.PlayAnimation(cell.GetComponent<Animator>(), "show_delay");
    }

    private GameObject AddRow()
    {
        rows.Add(Instantiate(rewardRowPrefab!, layoutRoot!.Transform));
        return rows[^1];
    }

    private PurchaseCelebrationReward AddCell(GameObject row) => Instantiate(rewardPrefab!, row.Transform).GetComponent<PurchaseCelebrationReward>()!;

    private void AddSpacers(GameObject row, int count)
    {
        // The spacers are real cells with hidden graphics, so they take up room in the row but do
        // not enter rewardObjects.
        for (var i = 0; i < count; i++)
            AddCell(row).HideGraphic();
    }

    /// <summary>Each one changes places with an earlier one, so none flies at its turn.</summary>
    private void ShuffleRewardsForAnimation()
    {
        for (var i = 1; i < rewardObjects.Count; i++)
        {
            // Drawing below i, and not up to i, is what moves every reward. For A, B, C the first
            // step gives B, A, C; a draw of 0 in the second gives C, A, B. A single reward stays
            // where it is.
            var other = Chance.Range(0, i);
            (rewardObjects[i], rewardObjects[other]) = (rewardObjects[other], rewardObjects[i]);
        }
    }
}
