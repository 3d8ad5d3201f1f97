/// <inheritdoc cref="IClubPointsCalcuator"/>
public sealed class ClubPointsCalculator(IBenefitManager benefits, IClubSeasonalEventPointsCalculator season, IAnimalSanctuaryManager sanctuary)
    : IClubPointsCalcuator
{
    public int GetPointsForTributesFound(int tributesFound, ClubPerksEventsCfg.IEventData eventData, bool applyBenefits)
    {
        var points = (int)(eventData.TributeToContribution * tributesFound);
        return applyBenefits && benefits.TryGetTotalBenefit(BenefitType.TRIBUTE_CLUB_POINT_BONUS, out var bonus, true) ? (int)(bonus.percVal * points) : points;
    }

    public int GetPointsForCoinsWon(int coinsWon, ClubPerksEventsCfg.IEventData eventData) => (int)(eventData.CoinToContribution * coinsWon);

    /// <summary>It multiplies all but the points of the season.</summary>
    public int GetPointsFromMultiplierEvent(int tributesFound, int coinsWon, ClubPerksEventsCfg.IEventData eventData, IMultiplierEventConfig multiplierEventConfig)
    {
        if (multiplierEventConfig.GetEventType() != MultiplierEventType.CLUB_POINTS)
            return 0;
        multiplierEventConfig.CalculateMultiplierBonusAmounts(GetBaseClubPoints(tributesFound, coinsWon, eventData, 0), out var bonus, out _);
        return bonus;
    }

    /// <summary>What the server can't work out from coins and tributes.</summary>
    public int GetTotalRawPointsToSendToServerForCompletedGame(int tributesFound, int multiplierEventPoints, int clubSeasonalEventScorePoints,
        ClubPerksEventsCfg.IEventData eventData) => multiplierEventPoints + GetPointsForTributesFound(tributesFound, eventData, true)
        - GetPointsForTributesFound(tributesFound, eventData, false) + GetPointsForClubSeasonalEvent(clubSeasonalEventScorePoints) + GetAnimalSanctuaryClubPointsEarned();

    public int GetPointsForClubSeasonalEvent(int score) => score < 1 ? 0 : season.GetClubPoints(score);

    public int GetBaseClubPoints(int tributesFound, int coinsWon, ClubPerksEventsCfg.IEventData eventData, int clubSeasonalEventScore) =>
        GetPointsForTributesFound(tributesFound, eventData, true) + GetPointsForCoinsWon(coinsWon, eventData)
        + GetPointsForClubSeasonalEvent(clubSeasonalEventScore) + GetAnimalSanctuaryClubPointsEarned();

    public int GetPointsForClubPointsRewardVideo(int tributesFound, int coinsWon, ClubPerksEventsCfg.IEventData eventData, int clubSeasonalEventScore)
    {
        var points = GetBaseClubPoints(tributesFound, coinsWon, eventData, clubSeasonalEventScore);
        return (int)MathF.Floor((LorvaneGlobals.Inst?.adsCfg?.pregameRVConfig.clubPointsMultiplier ?? 1) * points) - points;
    }

    public int GetPointsFromClubBooster(int tributesFound, int coinsWon, ClubPerksEventsCfg.IEventData eventData, int clubSeasonalEventScore) =>
        Math.Max(ClubPointBoosterService.boostFactor - 1, 1) * GetBaseClubPoints(tributesFound, coinsWon, eventData, clubSeasonalEventScore);

    public int GetAnimalSanctuaryClubPointsEarned() => sanctuary.FeatureEnabled ? sanctuary.GetBonusClubPoints() : 0;

    public int GetAnimalsForBonusClubPoints() => sanctuary.FeatureEnabled ? sanctuary.GetTotalAnimalsForBonusClubPoints() : 0;
}
