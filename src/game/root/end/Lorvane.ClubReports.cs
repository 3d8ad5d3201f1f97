using static LorvaneActiveGameInfo;

/// <summary>What a game brings to the player's club, and to the club's events.</summary>
public partial class Lorvane
{
    private const string MultiplierSource = "multiplier_event";

    /// <summary>Pays the event's share and answers the coins that count as collected.</summary>
    public long HandleMultiplierEventCoinBonus(long totalBonus, bool shouldDoMultiplierEventBonus)
    {
        if (!shouldDoMultiplierEventBonus || multiplierEventCfg.GetEventType() != MultiplierEventType.COINS)
            return totalBonus;
        multiplierEventCfg.CalculateMultiplierBonusAmounts((int)Math.Min(totalBonus, int.MaxValue), out var bonus, out var total);
        PlayerData.GetPlayerData().EarnCoins(bonus);
        TokenAdjustAnalyticHelper.SendEventForTokenAdjustment(new LevelTokenAdjustment(bonus, MultiplierSource, "",
            nameof(MultiplierEventType.COINS), (int)(multiplierEventCfg.GetEventMultiplier() * 100)));
        return total;
    }

    public void CalculateMultiplierEventContribution(bool shouldDoMultiplierEventBonus, int totalContribution, out int multiplierEventContribution,
        out string rawReason)
    {
        (multiplierEventContribution, rawReason) = (0, "");
        if (!shouldDoMultiplierEventBonus || multiplierEventCfg.GetEventType() != MultiplierEventType.CLUB_POINTS)
            return;
        multiplierEventCfg.CalculateMultiplierBonusAmounts(totalContribution, out multiplierEventContribution, out _);
        rawReason = MultiplierSource;
    }

    public void HandleClubPerksForGameEnd(bool wonGame, long totalBonus, bool shouldDoMultiplierEventBonus, out int tributeContributionFromBenefit,
        out int animalContribution)
    {
        tributeContributionFromBenefit = animalContribution = 0;
        currLevelTotalContribution = 0;
        try
        {
            if (!Services.Of<ISolitaireFeatureAvailability>().AreClubPointsAvailable())
                LorvaneResultsManager.Inst.waitAfterPerk = false;
            else if (ClubPerksCfgManager.Inst.CurrentEvent is { } current)
            {
                var report = CountClubPoints(current, totalBonus, shouldDoMultiplierEventBonus);
                (tributeContributionFromBenefit, animalContribution) = (report.PointsFromBenefit, report.AnimalPoints);
                SendClubPoints(report);
            }
        }
        finally
        {
            // Or the next game would count this one's tributes.
            ClubPerkTributeManager.Inst.tributeSessionActive = false;
        }
    }

    public void SendGoldStarsEarnedToClubRace(bool wasCompletionStarEarned, bool wasStreakStarEarned, bool wasSpeedStarEarned, Action<bool> done)
    {
        var modes = Services.Of<IGameModeManager>();
        var type = modes.GetGameSubTypeFromGameMode() switch
        {
            LorvaneGameSubType.ClubRace_Qualify => ClubRaceGameType.QUALIFICATION,
            LorvaneGameSubType.ClubRace_Travel => ClubRaceGameType.TRAVEL,
            LorvaneGameSubType.ClubRace_Attack => ClubRaceGameType.ATTACK,
            LorvaneGameSubType.ClubRace_Repair => ClubRaceGameType.REPAIR,
            _ => ClubRaceGameType.DEFENSE,
        };
        var race = Services.Of<IClubRaceSolitaireGameUIManager>();
        race.PostGoldStarsEarned(type, GetGoldStarsEarned(wasCompletionStarEarned, wasStreakStarEarned, wasSpeedStarEarned),
            race.LastGameWasAnEncounterGame(), ClubRaceEncounterBonus(), type == ClubRaceGameType.DEFENSE ? ClubRaceShieldId(modes) : "", done);
        Services.Of<IClubRaceLevelSelectorService>().LevelWasPlayed();
    }

    public static int GetGoldStarsEarned(bool wasCompletionStarEarned, bool wasStreakStarEarned, bool wasSpeedStarEarned) =>
        (wasCompletionStarEarned ? 1 : 0) + (wasStreakStarEarned ? 1 : 0) + (wasSpeedStarEarned ? 1 : 0);

    public float ClubRaceEncounterBonus() => Services.Of<IClubRaceSolitaireGameUIManager>().GetEncounterBonusFromPlayerChoice();

    public string ClubRaceShieldId(IGameModeManager gameModeManager) => gameModeManager.GetAdditionalInfo();

    public bool IsClubSeasonalEventGame() => ActiveGameType == LorvaneGameType.ClubSeasonalEvent;

    public int GetClubSeasonalEventScore() => !IsClubSeasonalEventGame() ? 0
        : Services.Of<IClubSeasonalEventPointsCalculator>().GetInGamePoints(StreakSegments(), WonGame(), isClubSeasonalEventDoublerActive);

    public int GetClubSeasonalEventClubPointsEarned() =>
        GetClubSeasonalEventScore() is >= 1 and var score ? Services.Of<IClubPointsCalcuator>().GetPointsForClubSeasonalEvent(score) : 0;

    /// <summary>The player has the points at once, whatever becomes of the club's perks and of the request.</summary>
    public void SendClubSeasonalEventScoreToServer()
    {
        var score = GetClubSeasonalEventScore();
        if (score >= 1)
            Services.Of<IClubSeasonalEventScoreManager>().GameEnded(score);
        Services.Of<IClubSeasonalEventPostScore>().SendRequest(null, score, StreakSegments(), WonGame());
    }

    private int StreakSegments() => GetGameHud is IGoldStarGameHUD stars ? stars.GetNumSegementsCompleted() : 0;

    private ClubReport CountClubPoints(ClubPerksEventsCfg.EventData current, long totalBonus, bool hasMultiplierEvent)
    {
        var points = Services.Of<IClubPointsCalcuator>();
        var found = Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ClubTribute);
        var report = new ClubReport(current, found >= 2 ? current.winLevelTributeTimes : found, CoinsThatCount(current, totalBonus),
            ClubPerkTributeManager.Inst.tributeSessionActive);
        var total = 0;
        if (report.TributesAvailable || report.Tributes > 0)
        {
            total = points.GetPointsForTributesFound(report.Tributes, current, true);
            report.PointsFromBenefit = total - points.GetPointsForTributesFound(report.Tributes, current, false);
            Report(
                () => GoalCollectTributeData.ReportProgress(report.Tributes),
                () => GoalSpecialEventData.ReportProgress(GoalSpecialEventData.ProgressType.COLLECT_TRIBUTES, report.Tributes));
            if (report.Tributes > 0)
                Guarded(static () => ClubPerksTributeData.Inst.SetLastCollectionTimeInSeconds());
        }
        if (report.Coins > 0)
            total += points.GetPointsForCoinsWon(report.Coins, current);
        total += GetClubSeasonalEventClubPointsEarned();
        var multiplierPoints = 0;
        if (hasMultiplierEvent)
        {
            if (multiplierEventCfg.GetEventType() == MultiplierEventType.CLUB_POINTS)
                report.Reason = MultiplierSource;
            multiplierPoints = points.GetPointsFromMultiplierEvent(report.Tributes, report.Coins, current, multiplierEventCfg);
            total += Math.Max(multiplierPoints, 0);
        }
        report.AnimalPoints = points.GetAnimalSanctuaryClubPointsEarned();
        report.Animals = points.GetAnimalsForBonusClubPoints();
        total += report.AnimalPoints;
        if (total <= 0)
            return report;
        Guarded(() => GoalCollectClubPointsData.ReportProgress(total));
        report.RawPoints = points.GetTotalRawPointsToSendToServerForCompletedGame(report.Tributes, multiplierPoints, GetClubSeasonalEventScore(), current);
        currLevelTotalContribution = total;
        return report;
    }

    /// <summary>A game that pays anything counts at least for the fewest points that a game can bring.</summary>
    public static int CoinsThatCount(ClubPerksEventsCfg.EventData current, long totalBonus)
    {
        if (totalBonus == 0)
            return 0;
        var least = current.coinToContribution > 0 ? (ClubsCfg.Inst?.minClubPointsPerGame ?? 0) / current.coinToContribution : 0;
        return (int)Math.Min(Math.Ceiling(Math.Max(least, (double)totalBonus)), int.MaxValue);
    }

    private void SendClubPoints(ClubReport report)
    {
        var clubs = Services.Of<IClubsOperationManager>();
        SyncingTributes = true;
        // Noted before anybody is asked, as the program may end before the answer.
        var note = report.Event.coinToContribution > 0 ? ClubPerkRecovery.Inst.SaveUnsyncedPerkProgress(report.Event.eventId,
            ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall() ?? "", "", report.Tributes, report.Coins, report.RawPoints) : null;
        clubs.GetMember(Services.Of<IPlayerDataService>().UserId ?? "", true, true, (member, error) =>
        {
            if (member != null && error == null && note != null)
            {
                clubs.SyncClubPerks(report.Event.eventId, member.clubId, member.helpPerkId, OnClubPerks, report.Tributes, report.Coins,
                    report.TributesAvailable, false, report.RawPoints, report.Reason, false, report.Animals, report.AnimalPoints, note);
                return;
            }
            EndTributeSync();
            if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
                HOKU.Error($"Getting club member error {error.message}", HOKU.Topic.CLUBS);
        }, true);
    }

    /// <summary>Whatever came of it, the results don't wait for the perks any longer.</summary>
    private void EndTributeSync() => SyncingTributes = LorvaneResultsManager.Inst.waitAfterPerk = false;

    private void OnClubPerks(ClubPerksModel? perks, ClubsOperationError? error)
    {
        EndTributeSync();
        if (perks != null)
            LorvaneResultsManager.Inst.CacheAfterGamePerkStatus(perks);
        if (error == null)
            perks?.PerksAnalyticsReport();
        else
            Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);
    }

    private sealed class ClubReport(ClubPerksEventsCfg.EventData current, int tributes, int coins, bool tributesAvailable)
    {
        public ClubPerksEventsCfg.EventData Event => current;

        public int Tributes => tributes;

        public int Coins => coins;

        public bool TributesAvailable => tributesAvailable;

        public int PointsFromBenefit { get; set; }

        public int Animals { get; set; }

        public int AnimalPoints { get; set; }

        public int RawPoints { get; set; }

        public string Reason { get; set; } = "";
    }
}
