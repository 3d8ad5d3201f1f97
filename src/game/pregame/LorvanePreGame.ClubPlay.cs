using System.Collections;

/// <summary>Levels for the club are played only so often, and its server counts.</summary>
public partial class LorvanePreGame
{
    /// <summary>Asks the club, and tells whether the game may begin.</summary>
    public IEnumerator PostPlayCount(Action<bool> result) => GameKind.Of(gameType).Confirm(result);

    private IEnumerator ConfirmClubPlay(Action<bool> result)
    {
        var platform = VexoApplication.Instance?.PlatformProvider;
        platform?.StartActivity(0.5f, 0.5f);
        yield return new RunAfterCurrentCoroutine(_ => platform?.StopActivity());
        yield return UpdateMgr.Inst.StartSequence(GameObject, PostPlayCount(result));
    }

    private bool CanPayForClubLevel()
    {
        try
        {
            return !TimerSyncData.Inst.GetFreeplayTimer.IsExpired || StoreInventory.Inst.entryTicketCount.Data > 0
                || Lorvane.Inst!.UserCanWager(levelData!.GetEntryCost(true), "entry");
        }
        catch (Exception exception)
        {
            HOKU.Error("LorvanePreGame.DoPlayButtonClick exception determining if game entry is possible based upon coin balance.  Defaulting to yes",
                HOKU.Topic.SOLITAIRE_GAME, exception);
            return true;
        }
    }
}
