/*
 * Sorts benefit types for two uses: which ones a card game keeps for its whole length, and under
 * which category name a type is reported. BenefitManager.CacheBenefitsForSolitaireGame asks for
 * exactly the types in the list, so one that is left out is not found in its cache during a game.
 * GetCategory is a plain lookup and returns null for a type it does not name.
 */
using static BenefitType;

/// <summary>
/// The list and the category table are independent, so a new type has to be considered for each:
/// HOLD_CARD is cached and reported as gameplay, ADD_STOCK_CARD is cached but has no category, and
/// GEM has a category but is not cached.
/// </summary>
public static class BenefitTypeHelper
{
    /// <summary>What a card game asks for while it runs.</summary>
    public static readonly IReadOnlyList<BenefitType> BenefitsCachedForSolitaireGame =
    [
        TRIBUTE_CLUB_POINT_BONUS, EXTRA_SUIT_PROGRESS, CLEAR_CARD_PLAYFIELD, CLEAR_HAZARD_PLAYFIELD, STREAK_METER_PREFILL, HOLD_CARD_BEACHES,
        HOLD_CARD_SKIES, GOLDEN_MOKU_FIRST, HOLD_CARD, DOUBLE_WASTE, ADD_GAME_TIMER, MULT_COMPLETION_BONUS, MULT_STREAK_BONUS, MULT_UNDO_COST,
        MULT_MORE_CARDS_COST, BOOMERANG, KANGAROO_CARD, WILD_STOCK, WILD_PLAYFIELD, VOLCANO_PLAYFIELD, ADD_STOCK_CARD, BONUS_CARD_PLAYFIELD,
        GOLDEN_MOKU_STOCK, MOKU_BLOSSOM_STOCK, MOKU_RED_STOCK, MOKU_BLACK_STOCK, SPLIT_CARD_STOCK, VOLCANO_CARD, VOLCANO_STOCK,
    ];

    /// <summary>The name under which the benefit is reported.</summary>
    public static string? GetCategory(BenefitType type) => type switch
    {
        ADD_GAME_TIMER or BOOMERANG or KANGAROO_CARD or DOUBLE_WASTE or GOLDEN_MOKU_FIRST or HOLD_CARD or WILD_STOCK or WILD_PLAYFIELD
            or VOLCANO_PLAYFIELD => "gameplay",
        DAILY_BOOSTER or DAILY_FREE_PLAYS or DAILY_GIFT_BOX or DAILY_RSB or DAILY_WILD_CARD or UNDO_ITEM or MORE_CARDS_ITEM
            or RANDOM_BOOSTER => "inventory",
        DAILY_CLUB_COINS or DAILY_COIN_VIP or MULT_BOOSTER_COST or MULT_DAILY_LOGIN_COINS or MULT_ENTRY_COST or MULT_FREE_COINS
            or MULT_COMPLETION_BONUS or MULT_MORE_CARDS_COST or MULT_STREAK_BONUS or MULT_UNDO_COST or MULT_COIN_PACK => "coins",
        NEW_WORLD_ACCESS => "world_access",
        PORTRAIT_UNLOCK => "portraits",
        QUEST_SLOT => "quests",
        VIP_TIMER => "vip_time",
        FREEPLAY_TIMER => "freeplay_timer",
        TRIBUTE_TIMER => "tribute_timer",
        GEM => "gem",
        MEDALLION => "treasure_shrine",
        CLUB_POINT_BOOSTER => "club_points",
        DAILY_ALOHA_POINT => "vip_points",
        TRIBUTE_DOUBLER => "club_tributes",
        _ => null,
    };
}
