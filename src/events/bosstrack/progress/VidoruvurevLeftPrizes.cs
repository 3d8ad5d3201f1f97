/// <summary>What lay behind levels that were won, and the chest of the last boss.</summary>
public sealed class VidoruvurevLeftPrizes(IVidoruvurevSyncNamespace sync, IVidoruvurevDbWrapper db) : ILeftPrizes
{
    public LeftPrize? Next
    {
        get
        {
            // Gives a prize only for an event that has run out: its id is still stored after the
            // end, and while time is left the answer is null.
            if (sync.GetCurrentActiveEvent() is not { } id || !sync.HasCurrentEventExpired() || db.GetEventConfigById(id, false) is not { } ended)
                return null;
            var levels = db.GetLevelConfigsByLevelGroupId(db.GetGeneralConfig(ended)) ?? [];
            // Takes the first won level in list order whose number lies above the last collected
            // one, so the level's own number goes back when the prize is paid.
            if (levels.FirstOrDefault(level => level.HasRewardAfterLevelCompletion && level.LevelNumber > sync.LastNodeRewardCollected
                && sync.DidPlayerBeatLevel(level.LevelNumber)) is { } won)
                return Of(won.RewardId, () => sync.ReportRewardCollected(won.LevelNumber));
            // The final chest has its turn only when no won level still owes a reward.
            return sync.CompletedAllLevels() && !sync.CollectedCompletionReward ? Of(ended.FinalRewardId, sync.ReportCompletionRewardCollected) : null;

            LeftPrize Of(string reward, Action notePaid) => new("vidoruvurev_title", reward, GameModeKeys.Vidoruvurev, id, notePaid);
        }
    }
}
