/*
 * Turns a reward into the words, pictures and descriptions that the player reads. Static tables
 * map each reward type, chest or booster to its text key, sprite name and label token, and a few
 * types that depend on the subtype are worked out in code. DisplayText puts an icon, an amount and
 * a name together, drawing on Icon, ShownAmount and GetLocalizedName. Descriptions take a separate
 * path: a key is built from type and subtype, then translated, and a failure there is logged and
 * gives an empty string. Nothing here changes the reward.
 */
using System.Globalization;

/// <summary>What the player reads of a reward.</summary>
public partial class RewardItem
{
    /// <summary>
    /// The one booster card subtype known to the name and the icon. It is compared with exact case.
    /// </summary>
    private const string ClubPointBooster = "ClubPointBooster";

    /// <summary>Text keys; a name in capitals has no translation and stands as it is.</summary>
    private static readonly Dictionary<RewardType, string> Names = new()
    {
        [RewardType.COIN] = "coins",
        [RewardType.RSB] = "rsb",
        [RewardType.ENTRY_TICKET] = "daily_quests_reward_freeplay",
        [RewardType.WILD] = "daily_quests_reward_wilds",
        [RewardType.MEDALLION] = "ts_medallion",
        [RewardType.FREEPLAY_TIMER] = "freeplay_timer",
        [RewardType.GEM] = "gem",
        [RewardType.VOLCANO_CARD] = "volcano_card",
        [RewardType.GOLDEN_MOKU] = "GOLDEN MOKU",
        [RewardType.HOLD_CARD] = "HOLD CARD",
        [RewardType.MORE_CARD] = "MORE CARD",
        [RewardType.HOLD_CARD_TIMER] = "holdcard_timer",
        [RewardType.GOLDEN_MOKU_TIMER] = "goldenmoku_timer",
        [RewardType.MORE_CARD_TIMER] = "momocard_timer",
        [RewardType.RSB_TIMER] = "rsb_timer",
        [RewardType.MORE_CARDS] = "more_cards",
        [RewardType.UNDO] = "undo_item",
        [RewardType.REWARD_VIDEO] = "REWARD_VIDEO",
        [RewardType.CSE_POINTS_DOUBLER] = "cse_double_streak_booster",
        [RewardType.CSE_FREEPLAYS] = "cse_freeplays",
        [RewardType.CSE_PAID_PLAYS] = "cse_paid_plays",
        [RewardType.BINGO_BOARD] = "bingo_board",
        [RewardType.TRIBUTE_DOUBLE] = "tribute_doubler",
    };

    /// <summary>
    /// Keys match the whole subtype with exact case. A chest that is missing here is not an error:
    /// ChestName then tries the description of the gift box. Icon does not use this table but looks
    /// at the part before the first underscore.
    /// </summary>
    private static readonly Dictionary<string, string> ChestNames = new()
    {
        ["WoodBox"] = "wood_box",
        ["WorldBox"] = "wood_box",
        ["GoldBox"] = "gold_box",
        ["AncientBox"] = "ancient_box",
        ["DiamondBox"] = "diamond_box",
        ["DoubleDiamondBox"] = "double_diamond_chest",
        ["TripleDiamondBox"] = "triple_diamond_chest",
        ["FreePlayBox"] = "freeplay_box",
        ["WaveBoosterBox"] = "gem_booster_breaker",
        ["DefuserBoosterBox"] = "gem_booster_defuser",
        ["TrapBoosterBox"] = "gem_booster_trap_torch",
        ["HookBoosterBox"] = "gem_booster_hook",
        ["DefrosterBoosterBox"] = "gem_booster_defroster",
    };

    /// <summary>
    /// Name is a text key, Sprite goes into rich text and Token into older labels. Name and Sprite
    /// are looked up in different places and may differ, as with bomb_diffuser and defuser, so one
    /// cannot be derived from the other.
    /// </summary>
    private static readonly Dictionary<PowerUp.PowerUpType, (string Name, string Sprite, string Token)> BoosterTexts = new()
    {
        [PowerUp.PowerUpType.MoreTime] = ("more_time", "more_time", "[[b_moreT]]"),
        [PowerUp.PowerUpType.MagicEye] = ("magic_eye", "magic_eye", "[[b_magicE]]"),
        [PowerUp.PowerUpType.SunShine] = ("steak_doubler", "streak_doubler", "[[b_streakD]]"),
        [PowerUp.PowerUpType.TouristMap] = ("trap_torch", "trap_torch", "[[b_trapT]]"),
        [PowerUp.PowerUpType.Hook] = ("shark_hook", "shark_hook", "[[b_sharkH]]"),
        [PowerUp.PowerUpType.DynamiteDiffuser] = ("bomb_diffuser", "defuser", "[[b_bombD]]"),
        [PowerUp.PowerUpType.WaveBreaker] = ("wave_breaker", "wave_breaker", "[[b_waveB]]"),
        [PowerUp.PowerUpType.ASongOfIceAndFire] = ("defroster", "defroster", "[[b_defroster]]"),
    };

    /// <summary>For each kind the picture in rich text and the token of older labels.</summary>
    private static readonly Dictionary<RewardType, (string Sprite, string Token)> Icons = new()
    {
        [RewardType.COIN] = ("coin", "[[token]]"),
        [RewardType.RSB] = ("red_star", "[[red_star]]"),
        [RewardType.ENTRY_TICKET] = ("free_play", "[[free_play]]"),
        [RewardType.WILD] = ("wild", "[[wild]]"),
        [RewardType.MEDALLION] = ("medallion", "[[ts_medal]]"),
        [RewardType.GEM] = ("gem", ""),
        [RewardType.VOLCANO_CARD] = ("volcano", "[[volCard]]"),
        [RewardType.MORE_CARDS] = ("more_cards", "[[more_cards]]"),
        [RewardType.UNDO] = ("undo", "[[undo_item]]"),
        [RewardType.TRIBUTE_DOUBLE] = ("tribute_doubler", "[[tribute_doubler]]"),
    };

    public static string GetLocalizedDescrptionKey(RewardType rewardType, string rewardSubtype = "")
    {
        try
        {
            // The type name is put in lower case but the suffix is not. COIN gives
            // single_item_reward_description_coin, while a booster that resolves to Hook gives
            // single_item_reward_description_booster_Hook. Translation keys must follow this exact
            // mix of cases.
            var key = DESCRPTION_LOCALIZATION_KEY_PREFIX + rewardType.ToString().ToLowerInvariant();
            return rewardType switch
            {
                RewardType.BOOSTER => $"{key}_{PowerUp.GetTypeFromProductId(rewardSubtype.ToLowerInvariant())}",
                RewardType.BOOSTER_CARD => $"{key}_{rewardSubtype}",
                _ => key,
            };
        }
        catch (Exception exception)
        {
            // A null subtype for a booster would end up here, for instance. The caller then gets
            // an empty key and the player's screen carries on.
            HOKU.Error("Exception in RewardItem.GetLocalizedDescrptionKey", HOKU.Topic.REWARDS, exception);
            return "";
        }
    }

    /// <summary>
    /// An override wins over everything, whatever the type. Only the last branch looks at the
    /// amount, to choose between one and many; chests, boosters, cards and sanctuary items read the
    /// same for any amount. Types and subtypes without an entry give a fixed English text instead
    /// of failing.
    /// </summary>
    public string GetLocalizedName() => !string.IsNullOrEmpty(localizedNameKeyOverride)
        ? Text.Inst.TranslateIfContains(localizedNameKeyOverride)
        : rewardType switch
        {
            RewardType.CHEST => ChestName(),
            RewardType.BOOSTER => BoosterTexts.TryGetValue(Booster, out var booster) ? Text.Inst.TranslateIfContains(booster.Name) : "unknown booster type",
            RewardType.BOOSTER_CARD => rewardSubtype == ClubPointBooster ? Text.Inst.TranslateIfContains("club_point_booster_card") : "UnknownBoosterCard",
            RewardType.ANIMAL_SANCTUARY_DECO => Text.Inst.TranslateIfContains("as_deco_" + DecorationId()),
            RewardType.ANIMAL_SANCTUARY_INVENTORY => Text.Inst.TranslateIfContains("as_" + rewardSubtype),
            _ => Text.Inst.OneOrMany(Names.GetValueOrDefault(rewardType, "UNKNOWN REWARD TYPE"), amount),
        };

    public string GetLocalizedDescrption()
    {
        try
        {
            // With descriptions switched off the result is empty before any key is built, so no
            // missing translation is logged.
            if (!RewardCfgDB.Inst.SingleItemRewardDescriptionIsEnabled())
                return "";
            var key = GetLocalizedDescrptionKey(rewardType, rewardSubtype ?? "");
            var description = Text.Inst.TranslateWithFallback(key, "");
            // The empty fallback makes a missing translation recognisable here. It is logged with
            // its key and the empty text is returned, so callers should treat an empty string as
            // no description.
            if (description.Length == 0)
                HOKU.Error("RewardItem.GetLocalizedDescrption: Localization does not exist for key:{info1}, reward description will not be shown",
                    HOKU.Topic.REWARDS, key);
            return description;
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in RewardItem.GetLocalizedDescrption", HOKU.Topic.REWARDS, exception);
            return "";
        }
    }

    public string DisplayText(bool useIcon, bool useItemName, bool hideAmountIf1 = false, bool itemNameOnly = false,
        bool showXPrefix = false, bool isTMProText = false)
    {
        // This flag overrides all the others: no icon, no amount.
        if (itemNameOnly)
            return GetLocalizedName();
        var icon = Icon(isTMProText);
        // A kind without a picture counts as having no icon even if one was asked for. That also
        // drops the x before the amount, unless showXPrefix demands it. Gems, for example, have a
        // sprite but no token, so they show an icon only in rich text.
        var hasIcon = useIcon && icon.Length > 0;
        var text = hasIcon ? icon : "";
        var shown = ShownAmount();
        // The test uses the shown amount, so a timer is judged by its duration. Coins never get an
        // x. With English number format, 3 wilds with an icon give "[[wild]] x3" and 1500 coins
        // give "[[token]] 1,500". Both formats begin with a space, so without an icon the text
        // starts with one.
        if (shown != 1 || !hideAmountIf1)
            text += string.Format(CultureInfo.CurrentCulture, rewardType != RewardType.COIN && (hasIcon || showXPrefix) ? " x{0:n0}" : " {0:n0}", shown);
        return useItemName ? $"{text} {GetLocalizedName()}" : text;
    }

    /// <summary>Of a timer one reads how long it runs; the item's own amount stays the number of timers that it grants.</summary>
    private int ShownAmount() => rewardType is RewardType.FREEPLAY_TIMER or RewardType.HOLD_CARD_TIMER or RewardType.GOLDEN_MOKU_TIMER
        or RewardType.MORE_CARD_TIMER or RewardType.RSB_TIMER
        ? TimerCfgDB.Inst?.GetTimerCfgById(rewardSubtype ?? "")?.duration ?? amount
        : amount;

    private string Icon(bool richText)
    {
        // Chests are matched on the part of the subtype before the first underscore, so GoldBox_2
        // gets the gold chest. Any other chest, also one with a null subtype, looks like wood.
        // Types without an entry get two empty strings, which DisplayText reads as no icon.
        var (sprite, token) = rewardType switch
        {
            RewardType.CHEST => rewardSubtype?.Split('_')[0] switch
            {
                "AncientBox" => ("ancient_chest", "[[ancient_chest]] "),
                "GoldBox" => ("gold_chest", "[[gold_chest]] "),
                _ => ("wood_chest", "[[wood_chest]]"),
            },
            RewardType.BOOSTER => BoosterTexts.TryGetValue(Booster, out var booster) ? (booster.Sprite, booster.Token) : ("", ""),
            RewardType.BOOSTER_CARD => BoosterCardIcon(),
            _ => Icons.GetValueOrDefault(rewardType, ("", "")),
        };
        // The empty check keeps an empty sprite tag out of rich text; the plain token needs none,
        // as an empty one is already the answer.
        return !richText ? token : sprite.Length > 0 ? $"<sprite name=\"{sprite}\">" : "";
    }

    private (string Sprite, string Token) BoosterCardIcon()
    {
        if (rewardSubtype == ClubPointBooster)
            return ("club_point_booster", "[[b_clubPointBooster]]");
        // DisplayText asks for the icon even when it will not use it, so this warning can appear
        // for a text without icons.
        HOKU.Warn("Warning in RewardItem.SetBoosterCardText() - Invalid reward subtype " + rewardSubtype, HOKU.Topic.REWARDS);
        return ("", "");
    }

    private string ChestName()
    {
        if (rewardSubtype != null && ChestNames.TryGetValue(rewardSubtype, out var name))
            return Text.Inst.TranslateIfContains(name);
        // Second choice for chests outside the table. No database, an unknown box or an empty
        // description all end in the plain word Chest.
        var description = GiftBoxDBCfg.Inst?.GetGiftBoxById(rewardSubtype)?.description;
        return string.IsNullOrEmpty(description) ? "Chest" : Text.Inst.TranslateIfContains(description);
    }

    /// <summary>
    /// Null when the subtype yields no decoration model. Joined to the prefix in GetLocalizedName,
    /// null adds nothing, so the key is then just as_deco_.
    /// </summary>
    private string? DecorationId() =>
        Locator.Inst.GetRequiredService<IAnimalSanctuaryUtils>().CreateDecoModelFromString(rewardSubtype)?.DecoId;
}
