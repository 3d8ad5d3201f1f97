/// <summary>What a game is worth to the club.</summary>
public interface IClubPointsCalcuator
{
    int GetPointsForTributesFound(int tributesFound, ClubPerksEventsCfg.IEventData eventData, bool applyBenefits);

    int GetPointsForCoinsWon(int coinsWon, ClubPerksEventsCfg.IEventData eventData);

    int GetPointsFromMultiplierEvent(int tributesFound, int coinsWon, ClubPerksEventsCfg.IEventData eventData,
        IMultiplierEventConfig multiplierEventConfig);

    int GetTotalRawPointsToSendToServerForCompletedGame(int tributesFound, int multiplierEventPoints, int clubSeasonalEventScorePoints,
        ClubPerksEventsCfg.IEventData eventData);

    int GetPointsForClubSeasonalEvent(int score);

    int GetBaseClubPoints(int tributesFound, int coinsWon, ClubPerksEventsCfg.IEventData eventData, int clubSeasonalEventScore);

    int GetPointsForClubPointsRewardVideo(int tributesFound, int coinsWon, ClubPerksEventsCfg.IEventData eventData,
        int clubSeasonalEventScore);

    int GetPointsFromClubBooster(int tributesFound, int coinsWon, ClubPerksEventsCfg.IEventData eventData, int clubSeasonalEventScore);

    int GetAnimalSanctuaryClubPointsEarned();

    int GetAnimalsForBonusClubPoints();
}
