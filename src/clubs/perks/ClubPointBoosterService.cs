/// <summary>Gives the club once more what a game has brought. The callbacks hear how many points came of it, 0 if none did.</summary>
public sealed class ClubPointBoosterService(IClubsOperationManager clubs, IClubPointsCalcuator calculator, IHiddenRewardManager hidden, IPlayerDataService player,
    IGenericDialogManager dialogs)
{
    public const int boostFactor = 2;

    /// <summary>Who gets no answer keeps his card. If it has counted all the same, it doesn't count again when he plays it again.</summary>
    private readonly string visit = Guid.NewGuid().ToString("N");

    private int TributesFound => hidden.GetRewardCount(HiddenRewardTypes.ClubTribute);

    public void GivePoints(bool areTributesDoubled, bool isForFilm, Action<int> callback)
    {
        if (ClubPerksCfgManager.Inst.CurrentEvent is not { } current)
        {
            HOKU.Error("ApplyClubPointsAndSyncPerks => No Current Club Event Found", HOKU.Topic.CLUBS);
            callback(0);
            return;
        }
        var (tributes, coins, season) = (TributesFound * (areTributesDoubled ? 2 : 1), Lorvane.CoinsThatCount(current, LorvaneResults.Inst!.totalBonus),
            Lorvane.Inst!.GetClubSeasonalEventScore());
        var points = isForFilm ? calculator.GetPointsForClubPointsRewardVideo(tributes, coins, current, season) : calculator.GetPointsFromClubBooster(tributes, coins, current, season);
        // Who paid with a film has no card to worry about; he is paid after the next game.
        Give(current, points, 0, "ClubPointBooster", points, callback, isAskedFor: !isForFilm);
    }

    public void GiveTributes(Action<int> callback)
    {
        if (ClubPerksCfgManager.Inst.CurrentEvent is not { } current)
        {
            HOKU.Error("TributeDoublerProgressService => ApplyTributeDoublerAndSyncPerks => No Current Club Event Found", HOKU.Topic.TRIBUTE_DOUBLER);
            callback(0);
            return;
        }
        // Whoever leaves before the answer comes takes the count with him.
        var found = TributesFound;
        Give(current, 0, found, "tribute_doubler", calculator.GetPointsForTributesFound(found, current, false), points =>
        {
            if (points > 0)
            {
                GoalCollectTributeData.ReportProgress(found);
                GoalSpecialEventData.ReportProgress(GoalSpecialEventData.ProgressType.COLLECT_TRIBUTES, found);
            }
            callback(points);
        });
    }

    private void Give(ClubPerksEventsCfg.EventData current, int rawPoints, int tributes, string reason, int worth, Action<int> callback, bool isAskedFor = true) =>
        clubs.GetMember(player.UserId ?? "", true, true, (member, error) =>
        {
            if (member == null)
            {
                HOKU.Error("ClubPointBoosterService => ApplyClubPointsAndSyncPerks => NETWORK ERROR:", HOKU.Topic.CLUBS, $"error = {error}", reason);
                Refuse("error", "club_point_booster_error_msg");
                return;
            }
            clubs.SyncClubPerks(current.eventId, member.clubId, member.helpPerkId, (perks, refusal) =>
            {
                if (perks == null)
                {
                    Refuse(refusal?.alertTitle ?? "error", refusal?.alertMessage ?? "club_point_booster_error_msg");
                    return;
                }
                LorvaneResultsManager.Inst.CacheAfterGamePerkStatus(perks);
                perks.PerksAnalyticsReport();
                GoalCollectClubPointsData.ReportProgress(worth);
                callback(worth);
            }, tributes, rawPoints: rawPoints, rawReason: reason, requestId: $"{visit}-{reason}");

            void Refuse(string title, string message)
            {
                if (isAskedFor)
                    dialogs.Alert(title, message);
                callback(0);
            }
        }, true);
}
