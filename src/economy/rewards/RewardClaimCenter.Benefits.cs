/*
 * Grants the daily benefits of clubs and events and builds the box items that show them.
 * ClaimReward handles coins and random boosters in cases of their own and looks up the other kinds
 * in DailyBenefits, where an entry holds the inventory call, the name for analytics and the way of
 * showing. A claim first changes coins or inventory, then reports, then returns what to show.
 * CheckPotentialReward builds its items from the same table but grants and reports nothing. A new
 * kind that needs a single inventory call fits in the table; one that needs more has to be added
 * to both switches.
 */
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>What clubs and events give each day, and how it is shown.</summary>
public static partial class RewardClaimCenter
{
    /// <summary>
    /// How each benefit is granted, shown and reported. Some name their good also as a box in the box, some report without detail.
    /// </summary>
    private static readonly Dictionary<BenefitType, DailyBenefit> DailyBenefits = new()
    {
        [BenefitType.DAILY_WILD_CARD] = new(Treasure.Wild, "wild", static (store, claim) =>
            store.ApplyWildDelta(claim.Count, claim.Source, claim.Flush, "", claim.Id)) { IsNamed = false },
        [BenefitType.DAILY_FREE_PLAYS] = new(Treasure.Freeplay, "freeplay", static (store, claim) =>
            store.ApplyEntryTicketDelta(claim.Count, claim.Source, claim.Flush, "", claim.Id)) { IsNamed = false },
        [BenefitType.DAILY_BOOSTER] = new(Treasure.LevelBooster, "booster", static (store, claim) =>
            store.ApplyBoosterDelta(claim.Subject, claim.Count, claim.Source, claim.Flush, "", claim.Id)) { IsNamed = false },
        [BenefitType.DAILY_GIFT_BOX] = new(Treasure.Giftbox, "giftbox", static (store, claim) =>
            store.ApplyGiftBoxDelta(claim.Subject, claim.Count, claim.Source, claim.Flush, "", claim.Id)) { IsBoxInPreview = true },
        [BenefitType.DAILY_RSB] = new(Treasure.RedStarBooster, "redstarbooster", static (store, claim) =>
            store.ApplyRsbDelta(claim.Count, claim.Source, claim.Flush, "", claim.Id)) { IsNamed = false },
        [BenefitType.FREEPLAY_TIMER] = new(Treasure.FreeplayTimer, "freeplay_timer", static (store, claim) =>
            store.ApplyFreeplayTimerDelta(claim.Subject, claim.Count, claim.Source, claim.Flush, claim.Id)),
        [BenefitType.TRIBUTE_TIMER] = new(Treasure.TRIBUTE_TIMER, "tribute_timer", static (store, claim) =>
            store.ApplyTributeTimerDelta(claim.Subject, claim.Count, claim.Source, claim.Flush, claim.Id)),
        [BenefitType.GEM] = new(Treasure.GEM, "gem", static (store, claim) =>
            store.ApplyGemDelta(claim.Count, claim.Source, claim.Flush, "", claim.Id)),
        [BenefitType.VOLCANO_CARD] = new(Treasure.VolcanoCard, "volcano_card", static (store, claim) =>
            store.ApplyVolcanoDelta(claim.Count, claim.Source, claim.Flush, "", claim.Id)),
        [BenefitType.MEDALLION] = new(Treasure.MEDALLION, "medallion", static (store, claim) =>
            store.ApplyMedallionDelta(claim.Count, claim.Source, claim.Flush, "", claim.Id)),
        [BenefitType.VIP_TIMER] = new(Treasure.Luau, "vip_timer", static (store, claim) =>
            store.ApplyVIPPassDelta(claim.Subject, claim.Count, claim.Source, claim.Flush, claim.Id)) { IsBoxInPreview = true },
        [BenefitType.MORE_CARDS_ITEM] = new(Treasure.MoreCardsItem, "more_cards", static (store, claim) =>
            store.ApplyMoreCardsDelta(claim.Count, claim.Source, claim.Flush, "", claim.Id)),
        [BenefitType.UNDO_ITEM] = new(Treasure.UndoItem, "undo", static (store, claim) =>
            store.ApplyUndoItemDelta(claim.Count, claim.Source, claim.Flush, "", claim.Id)),
    };

    /// <summary>What to show for it: nothing for benefits of other kinds, null for random boosters without cards to choose from.</summary>
    public static GiftboxItemCfg[]? ClaimReward(BenefitEffect benefit, string action, string source, string attr36, bool flush = true)
    {
        var (count, subject) = (benefit.countVal, benefit.StrVal);
        switch (benefit.BenefitType)
        {
            // The multiplied amount is paid and reported, with the part above the base passed
            // along as the bonus, while the box shows the base. If 100 is multiplied to 150, then
            // 150 are paid, 50 of them as bonus, and 100 are shown.
            case BenefitType.DAILY_CLUB_COINS:
                var multiplied = benefit.GetMultipliedAmount();
                ChangeCoins(new DailyPerkRewardTokenAdjustment(multiplied, action, source, attr36, multiplied - count), flush);
                Report(action, "coins", subject, source, benefit.BenefitId, multiplied);
                return [Shown(Treasure.Coins, subject, count)];
            // Here the computed coins are paid and shown, and the report carries the plain
            // countVal.
            case BenefitType.DAILY_COIN_VIP:
                var coins = VipCoins(benefit);
                ChangeCoins(new DailyPerkRewardTokenAdjustment(coins, action, source, "", 0), flush);
                Report(action, "coins", subject, source, benefit.BenefitId, count);
                return [Shown(Treasure.Coins, subject, coins)];
            case BenefitType.RANDOM_BOOSTER:
                return ClaimRandomBoosters(benefit, action, source, flush);
            // Reached by kinds that have no case above; the table decides whether the benefit is
            // known.
            case var type when DailyBenefits.TryGetValue(type, out var daily):
                daily.Grant(StoreInventory.Inst, new DailyClaim(subject, count, source, benefit.BenefitId, flush));
                // Boosters are reported by their parsed enum name. Of the others, a named benefit
                // such as GEM reports its StrVal, and one such as DAILY_WILD_CARD an empty detail.
                var detail = type == BenefitType.DAILY_BOOSTER ? BoosterNamed(subject).ToString() : daily.IsNamed ? subject : "";
                Report(action, daily.Name, detail, source, benefit.BenefitId, count);
                // After a claim the box id follows IsNamed, whereas the preview follows
                // IsBoxInPreview. A GEM benefit therefore carries its StrVal as box id once
                // claimed, but not in the preview.
                return [daily.Show(type, subject, count, daily.IsNamed)];
            default:
                return [];
        }
    }

    /// <summary>The same, without giving anything.</summary>
    public static GiftboxItemCfg[] CheckPotentialReward(BenefitEffect benefit) => benefit.BenefitType switch
    {
        BenefitType.DAILY_CLUB_COINS => [Shown(Treasure.Coins, benefit.StrVal, benefit.countVal)],
        BenefitType.DAILY_COIN_VIP => [Shown(Treasure.Coins, benefit.StrVal, VipCoins(benefit))],
        BenefitType.DAILY_ALOHA_POINT => [Shown(Treasure.Aloha, benefit.StrVal, benefit.countVal)],
        BenefitType.RANDOM_BOOSTER => [Shown(Treasure.RandomBooster, benefit.StrVal, benefit.countVal)],
        var type when DailyBenefits.TryGetValue(type, out var daily) => [daily.Show(type, benefit.StrVal, benefit.countVal, daily.IsBoxInPreview)],
        _ => [],
    };

    /// <summary>
    /// Draws one card by weight. Null means that there were no ids, that none of them is known, or
    /// that no card has a weight above zero.
    /// </summary>
    public static GiftboxCardCfg? PickCardByWeight(string[]? cardIds)
    {
        if (cardIds is not { Length: > 0 })
            return null;
        List<GiftboxCardCfg> cards = [];
        // Ids may have blanks around them, and empty ones are dropped, so "a, b," gives a and b.
        // The shuffle changes the order but not the odds, which the weights decide. An id listed
        // twice counts with twice its weight.
        foreach (var id in cardIds.OrderBy(static _ => Chance.Range(0, int.MaxValue)).Select(static id => id.Trim()).Where(static id => id.Length > 0))
            if (GiftBoxDBCfg.Inst?.GetCardById(id) is { } card)
                cards.Add(card);
            else
                Log.Warning("Cannot find card id: " + id);
        // A negative weight would shrink the total and shift the ranges of the other cards, so
        // such cards go before the sum is taken.
        cards.RemoveAll(static card => card.weight < 0);
        // With weights 2 and 5 the draw is from 0 to 6. A draw of 4 is not below 2, so 2 is taken
        // off, and the remaining 2 is below 5: the second card wins. A card of weight 0 cannot
        // win.
        var drawn = Chance.Range(0, cards.Sum(static card => card.weight));
        foreach (var card in cards)
        {
            if (drawn < card.weight)
                return card;
            drawn -= card.weight;
        }
        return null;
    }

    /// <summary>
    /// StrVal is a list of card ids split by commas. Null says that there was no list at all; an
    /// empty array says that there was one, but nothing came of it.
    /// </summary>
    private static GiftboxItemCfg[]? ClaimRandomBoosters(BenefitEffect benefit, string action, string source, bool flush)
    {
        if (string.IsNullOrEmpty(benefit.StrVal))
            return null;
        List<GiftboxItemCfg> shown = [];
        // Each round draws from the full list again, so the same card can come up more than once.
        // A card may hold several boosters, and each is granted, shown and reported by itself. A
        // round without a card gives nothing.
        for (var i = 0; i < benefit.countVal; i++)
            foreach (var booster in PickCardByWeight(benefit.StrVal.Split(','))?.itemIds ?? [])
            {
                // The inventory gets the name as the card has it, while the box and the report use
                // the parsed enum value.
                StoreInventory.Inst.ApplyBoosterDelta(booster, 1, source, flush, "", benefit.BenefitId);
                shown.Add(new GiftboxItemCfg { rewardType = Treasure.LevelBooster, powerupType = BoosterNamed(booster), amountMin = 1, amountMax = 1 });
                Report(action, "booster", BoosterNamed(booster).ToString(), source, benefit.BenefitId, 1);
            }
        return [.. shown];
    }

    /// <summary>
    /// Case does not matter. Null or an unknown name gives the enum's zero value instead of an
    /// error.
    /// </summary>
    private static PowerUp.PowerUpType BoosterNamed(string? name) => Enum.TryParse<PowerUp.PowerUpType>(name, true, out var booster) ? booster : default;

    /// <summary>
    /// percVal is used as a plain factor: 0.5 times 5 is 2.5. MathF.Round takes an exact half to
    /// the even number, so that gives 2, while 1.5 times 5 is 7.5 and gives 8.
    /// </summary>
    private static int VipCoins(BenefitEffect benefit) => (int)MathF.Round(benefit.percVal * benefit.countVal);

    private static void ChangeCoins(AbstractTokenAdjustment change, bool flush) =>
        PlayerData.GetPlayerData().ChangeCoins(change, flush, withAnim: true, withSFX: false, isPurchased: false, noFlushLocalSave: false);

    private static void Report(string action, string kind, string detail, string source, string benefitId, int number) =>
        UIAnalyticHelper.SendLegacyUIEvent(action, kind, detail, source, benefitId, number);

    /// <summary>
    /// Minimum and maximum are the same, so the box shows a fixed amount.
    /// </summary>
    private static GiftboxItemCfg Shown(Treasure kind, string itemId, int amount) =>
        new() { itemId = itemId, rewardType = kind, amountMin = amount, amountMax = amount };

    /// <summary>
    /// Bundles the values of a claim so that the grant functions in the table share one signature;
    /// each takes what its inventory call needs.
    /// </summary>
    private readonly record struct DailyClaim(string Subject, int Count, string Source, string Id, bool Flush);

    private sealed record DailyBenefit(Treasure Kind, string Name, Action<StoreInventory, DailyClaim> Grant)
    {
        /// <summary>The benefit's text names the good.</summary>
        public bool IsNamed { get; init; } = true;

        /// <summary>
        /// Fills the box id in the preview. It is set for gift boxes and VIP timers; claims go by
        /// IsNamed instead.
        /// </summary>
        public bool IsBoxInPreview { get; init; }

        /// <summary>
        /// An unnamed benefit leaves itemId empty, and a daily booster is identified by powerupType
        /// instead.
        /// </summary>
        public GiftboxItemCfg Show(BenefitType type, string subject, int count, bool isBox) => new()
        {
            itemId = IsNamed ? subject : "", rewardType = Kind, amountMin = count, amountMax = count,
            powerupType = type == BenefitType.DAILY_BOOSTER ? BoosterNamed(subject) : default,
            giftboxInGiftboxId = isBox ? subject : "",
        };
    }
}
