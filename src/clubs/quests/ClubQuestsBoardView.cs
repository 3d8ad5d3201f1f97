/// <summary>The club's quest on a board in its home. Without one there is no board.</summary>
public class ClubQuestsBoardView : Component
{
    public EventHubQuestPanelView? board;

    private bool isFilled;

    protected override void OnEnabled()
    {
        Put(false);
        this.RunAfterBarrier(() => CQV2Manager.Inst.SyncClubQuest((_, _) =>
        {
            if (!this.Exists() || !GameObject.ActiveInHierarchy || !CQV2Manager.Inst.ShouldDisplayClubQuest())
                return;
            Put(true);
            board!.ClearContent();
            board.Init(null);
            board.Show(() => isFilled = true);
        }));
    }

    /// <summary>The last note of a day falls, and the board goes.</summary>
    protected override void OnStep()
    {
        if (isFilled && !board!.HasContent())
            Put(false);
    }

    private void Put(bool isThere)
    {
        isFilled = false;
        board!.GameObject.SetActive(isThere);
    }
}
