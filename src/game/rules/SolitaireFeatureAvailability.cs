/*
 * Turns the flags of the current level override into answers about features. Most methods just
 * test one flag through Has, with its sense reversed where the flag disables what the method calls
 * available. The island powers do more: they first give way to any other island power that is
 * switched on, then accept their own flag, and last ask whether the island or a controller grants
 * them. No answer is stored, so a change of override shows at the next call.
 */
using static LevelOverrideSettings;

/// <summary>Asks the switches of the current kind of game, each time anew.</summary>
public sealed class SolitaireFeatureAvailability(ICurrentLevelOverrideConfiguration currentOverride) : ISolitaireFeatureAvailability
{
    /// <summary>
    /// The powers that exclude each other. A new one has to be added here, or the others will not
    /// give way to it.
    /// </summary>
    private static readonly LevelOverrideSettings[] IslandPowers = [HOLD_CARD_ENABLED, BOOMERANG_ENABLED, KANGAROO_CARD_ENABLED];

    /// <summary>
    /// With no flag set, this and the other disabling switches leave their features on.
    /// </summary>
    public bool AreCutscenesAvailable() => !Has(CUTSCENES_DISABLED);

    public bool ArePerkFtuesAvailable() => !Has(PERK_FTUE_DISABLED);

    public bool IsGoldStarProgressAvailable() => !Has(GOLD_STAR_PROGRESS_DISABLED);

    public bool AreRedStarsAvailable() => !Has(RED_STAR_PROGRESS_DISABLED);

    public bool AreClubPointsAvailable() => !Has(CLUB_POINTS_DISABLED);

    public bool IsQuestProgressAvailable() => !Has(QUEST_PROGRESS_DISABLED);

    public bool IsReplayLevelAvailable() => !Has(REPLAY_LEVEL_DISABLED);

    public bool IsReplayLevelOnLostOnlyAvailable() => !Has(REPLAY_LEVEL_ON_LOST_ONLY_DISABLED);

    public bool IsNextLevelFromResultsAvailable() => !Has(NEXT_LEVEL_DISABLED);

    public bool IsExitFromResultsAvailable() => !Has(EXIT_RESULTS_DISABLED);

    public bool IsLevelAutoTunerAvailable() => !Has(LEVEL_AUTO_TUNER_DISABLED);

    public bool IsTimeOfDayShadingAvailable() => !Has(TIME_OF_DAY_DISABLED);

    public bool AreHelperCardsAvailable() => !Has(HELPER_CARDS_DISABLED);

    /// <summary>
    /// Here the flag is passed on as it is, since the method asks the same question as the flag.
    /// </summary>
    public bool AllHazardBoostersDisabled() => Has(ALL_HAZARD_BOOSTERS_DISABLED);

    public bool IsGoldStarHudDisabled() => Has(GOLD_STAR_HUD_DISABLED);

    public bool IsEventsProgressButtonDisabled() => Has(EVENTS_INFO_BUTTON_DISABLED);

    public bool AreAllLevelTutorialsDisabled() => Has(ALL_TUTORIALS_DISABLED);

    public bool IsRokoPowerUpsForLevelDisabled() => Has(ROKOS_DISABLED);

    public bool AreGameAccoladesDisabled() => Has(ALL_GAME_ACCOLADES_DISABLED);

    public bool AllNormalGameScoringDisabled() => Has(ALL_NORMAL_GAME_SCORING_DISABLED);

    public bool AllGameProgressReportingDisabled() => Has(ALL_GAME_PROGRESS_REPORTING_DISABLED);

    public bool AreMoreCardsDisabledOnEndGame() => Has(MORE_CARDS_DISABLED_ON_END_GAME);

    public bool IsLevelEntryPayDisabled() => Has(PAY_FOR_LEVEL_ENTRY_DISABLED);

    public bool IsPiggyDepositDisabled() => Has(PIGGY_BANK_DEPOSIT_DISABLED);

    /// <summary>Needs the place for it in the head-up display, and an island that has it.</summary>
    public bool IsHoldCardAvailable(int trackId, int levelId)
    {
        // The order matters: config is bound and Lorvane.Inst known to exist before either is
        // used. These conditions hold for the flag too, so the flag alone cannot bring the hold
        // card into a tutorial level or a display without a place for it.
        if (!(HudBottomController.Inst.OrNull()?.holdCardGrp).Exists() || HoldCardConfig.Inst is not { } config || !Lorvane.Inst.Exists()
            || Lorvane.Inst.IsTutorialLevels() || !IslandManager.Inst.Exists() || HasOtherIslandPowerOverride(HOLD_CARD_ENABLED))
            return false;
        // The flag is enough by itself; without it the level must belong to a known island for
        // which the configuration enables the card.
        return Has(HOLD_CARD_ENABLED) || IslandOf(trackId, levelId) is { } island && config.IsHoldCardEnabled(trackId, island.islandID, true);
    }

    /// <summary>
    /// With BOOMERANG_ENABLED set, the hold card and the kangaroo give way and this returns true
    /// without looking up the controller. With HOLD_CARD_ENABLED set instead, it returns false at
    /// once.
    /// </summary>
    public bool IsBoomerangAvailable(int trackId, int levelId) => !HasOtherIslandPowerOverride(BOOMERANG_ENABLED)
        && (Has(BOOMERANG_ENABLED) || Locator.Inst.GetRequiredService<BoomerangCardCtrl>().IsBoomerangCardAvailable(trackId, levelId));

    /// <summary>
    /// Without the flag, a missing island or configuration means that the card is not available.
    /// </summary>
    public bool IsKangarooCardAvailable(int trackId, int levelId) => !HasOtherIslandPowerOverride(KANGAROO_CARD_ENABLED)
        && (Has(KANGAROO_CARD_ENABLED) || IslandOf(trackId, levelId) is { } island
            && KangarooCardCfg.Inst is { } config && config.IsKangarooCardAvailable(trackId, island.islandID, true));

    /// <summary>
    /// Depends on the flag alone, not on track or level. It is not among IslandPowers, so it can go
    /// together with one of them.
    /// </summary>
    public bool IsDoubleWasteAvailable(int trackId, int levelId) => Has(DOUBLE_STACK_ENABLED);

    /// <summary>A level has at most one of the islands' powers.</summary>
    public bool HasOtherIslandPowerOverride(LevelOverrideSettings flag) => Array.Exists(IslandPowers, power => power != flag && Has(power));

    private bool Has(LevelOverrideSettings flag) => currentOverride.Config.HasSetting(flag);

    /// <summary>
    /// Null when there is no island manager or it finds no island for the level; callers take that
    /// as not granted.
    /// </summary>
    private static IslandInfo? IslandOf(int trackId, int levelId) =>
        IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(trackId, levelId, true);
}
