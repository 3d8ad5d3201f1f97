/// <summary>The words that analytics share: items, sources and states.</summary>
public static class AnalyticsConstants
{
    /// <summary>
    /// A const is copied into each assembly that uses it, so after a word changes, those assemblies
    /// must be rebuilt as well.
    /// </summary>
    public static class StarterPack
    {
        public const string STATUS_ACTIVATE = "activate";
        public const string STATUS_COUNTDOWN = "countdown";
        public const string STATUS_AFTER_COUNTDOWN = "aftercountdown";
        public const string STATUS_REACTIVATE = "reactivate";
        public const string ACTIVATION_TIME = "time";
        public const string ACTIVATION_PROGRESS = "progress";
        public const string ACTIVATION_COINS = "coins";
    }

    public static class CoinAdjust
    {
        /// <summary>
        /// The same text stands in UIEvent.STARTER_PACK and Inventory.SOURCE_STARTER_PACK, but each
        /// is a constant of its own: changing one leaves the others as they are.
        /// </summary>
        public const string STARTER_PACK = "starter_pack";
    }

    /// <summary>
    /// Inside AnalyticsConstants the plain name UIEvent means this group of words and hides the
    /// event class of the same name.
    /// </summary>
    public static class UIEvent
    {
        public const string STARTER_PACK = "starter_pack";
        public const string DIALOG_SHOW = "show";
    }

    public static class ShowStoreReason
    {
        public const string WILD = "wild";
        public const string HUD = "hud";
    }

    public static class Inventory
    {
        /// <summary>
        /// The two tables below lead from reward types to these words. Some words, such as giftbox,
        /// vip_pass and timelock, are in neither table, so no reward type leads to them here.
        /// </summary>
        public const string ITEM_WILD = "wild";
        public const string ITEM_BOOSTER = "booster";
        /// <summary>
        /// Text and constant name can differ in form, as red_star_booster does here, so read the
        /// value instead of deriving it from the name.
        /// </summary>
        public const string ITEM_REDSTAR_BOOSTER = "red_star_booster";
        public const string ITEM_ENTRY_TICKET = "entry_ticket";
        public const string ITEM_GIFTBOX = "giftbox";
        public const string ITEM_VIPPASS = "vip_pass";
        public const string ITEM_GEM = "gem";
        public const string ITEM_MEDALLION = "medallion";
        public const string ITEM_FREEPLAY_TIMER = "freeplay_timer";
        public const string ITEM_HOLDCARD_TIMER = "holdcard_timer";
        public const string ITEM_MOMOCARD_TIMER = "momocard_timer";
        public const string ITEM_GOLDENMOKU_TIMER = "goldenmoku_timer";
        public const string ITEM_RSB_TIMER = "rsb_timer";
        public const string ITEM_TRIBUTE_TIMER = "tribute_timer";
        public const string ITEM_VOLCANO = "volcano";
        public const string ITEM_TIMELOCK = "timelock";
        public const string ITEM_MORE_CARDS = "more_cards";
        public const string ITEM_UNDO = "undo";
        public const string ITEM_TRIBUTE_DOUBLER = "tribute_doubler";
        public const string ITEM_BOOSTER_CARD = "booster_card";
        public const string ITEM_REWARD_VIDEO = "reward_video";
        public const string ITEM_POWERUP_TOKEN = "powerup_token";
        public const string ITEM_POWERUP_SHARD = "powerup_shard";
        public const string CSE_POINTS_DOUBLER = "cse_points_doubler";
        public const string CSE_FREEPLAYS = "cse_freeplays";
        public const string CSE_PAID_PLAYS = "cse_paid_plays";
        public const string SANCTUARY_PAWS = "paws";
        public const string SANCTUARY_CRATES = "crates";
        public const string SANCTUARY_KIBBLES = "kibbles";

        /// <summary>
        /// The text is in_game, which is easily confused with in_game_use, the value of
        /// SOURCE_INGAME_USE.
        /// </summary>
        public const string SOURCE_STORE = "in_game";
        public const string SOURCE_STARTER_PACK = "starter_pack";
        public const string SOURCE_RECOVERED = "recovered";
        public const string SOURCE_TOTEM = "totem";
        public const string SOURCE_INGAME_USE = "in_game_use";
        public const string SOURCE_DEBUG = "debug";
        public const string SOURCE_SPECIAL_OFFER = "special_offer";
        public const string SOURCE_ZUVS_TREASURE = "zuvs_treasure";
        public const string SOURCE_QUESTS = "quests";
        public const string SOURCE_QUEST_BOOSTER = "quest_booster";
        public const string SOURCE_GIFTSHOP = "giftshop";
        public const string WIN_STREAK_ENTRY = "win_streak_entry";

        /// <summary>
        /// Key and word do not always match by name: MORE_CARD_TIMER gives momocard_timer and
        /// TRIBUTE_DOUBLE gives tribute_doubler. Entries are set by index, so a key listed twice
        /// would raise no error and the later entry would win.
        /// </summary>
        private static readonly Dictionary<RewardType, string> Names = new()
        {
            [RewardType.RSB] = ITEM_REDSTAR_BOOSTER,
            [RewardType.BOOSTER] = ITEM_BOOSTER,
            [RewardType.ENTRY_TICKET] = ITEM_ENTRY_TICKET,
            [RewardType.WILD] = ITEM_WILD,
            [RewardType.MEDALLION] = ITEM_MEDALLION,
            [RewardType.FREEPLAY_TIMER] = ITEM_FREEPLAY_TIMER,
            [RewardType.TRIBUTE_TIMER] = ITEM_TRIBUTE_TIMER,
            [RewardType.GEM] = ITEM_GEM,
            [RewardType.VOLCANO_CARD] = ITEM_VOLCANO,
            [RewardType.HOLD_CARD_TIMER] = ITEM_HOLDCARD_TIMER,
            [RewardType.GOLDEN_MOKU_TIMER] = ITEM_GOLDENMOKU_TIMER,
            [RewardType.MORE_CARD_TIMER] = ITEM_MOMOCARD_TIMER,
            [RewardType.RSB_TIMER] = ITEM_RSB_TIMER,
            [RewardType.MORE_CARDS] = ITEM_MORE_CARDS,
            [RewardType.UNDO] = ITEM_UNDO,
            [RewardType.BOOSTER_CARD] = ITEM_BOOSTER_CARD,
            [RewardType.REWARD_VIDEO] = ITEM_REWARD_VIDEO,
            [RewardType.TRIBUTE_DOUBLE] = ITEM_TRIBUTE_DOUBLER,
            [RewardType.ANIMAL_SANCTUARY_PAWS] = SANCTUARY_PAWS,
            [RewardType.ANIMAL_SANCTUARY_KIBBLES] = SANCTUARY_KIBBLES,
            [RewardType.ANIMAL_SANCTUARY_CRATES] = SANCTUARY_CRATES,
        };

        /// <summary>
        /// Kept apart from Names, and the two share no key, so a reward type is found by only one
        /// of the two lookups below.
        /// </summary>
        private static readonly Dictionary<RewardType, string> ClubSeasonalEventNames = new()
        {
            [RewardType.CSE_POINTS_DOUBLER] = CSE_POINTS_DOUBLER,
            [RewardType.CSE_FREEPLAYS] = CSE_FREEPLAYS,
            [RewardType.CSE_PAID_PLAYS] = CSE_PAID_PLAYS,
        };

        /// <summary>
        /// Looks the type up in Names: RSB gives red_star_booster. A club seasonal type such as
        /// CSE_FREEPLAYS is not in that table and ends in the error branch, so the caller must pick
        /// the method that fits the kind of reward.
        /// </summary>
        public static string GetAnalyticForRewardType(RewardType reward)
        {
            if (Names.TryGetValue(reward, out var name))
                return name;
            // A type without an entry does not throw. The error names the type and the caller goes
            // on with the fallback text, so a new reward type needs its entry in the table.
            HOKU.Error("GetAnalyticForRewardType failed!", HOKU.Topic.REWARDS, $"reward = {reward}");
            return "";
        }

        /// <summary>
        /// Works like GetAnalyticForRewardType but over the club seasonal table: CSE_PAID_PLAYS
        /// gives cse_paid_plays, while GEM is logged as an error.
        /// </summary>
        public static string GetAnalyticForClubSeasonalEventRewardType(RewardType type)
        {
            if (ClubSeasonalEventNames.TryGetValue(type, out var name))
                return name;
            HOKU.Error("GetAnalyticForClubSeasonalEventRewardType failed!", HOKU.Topic.CLUB_SEASONAL_EVENT, $"type = {type}");
            return "";
        }
    }
}
