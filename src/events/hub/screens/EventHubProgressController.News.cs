using System.Collections;

// Where nothing has moved since the last look, a glance is enough: the screen goes on by itself, as if Continue had been pressed.
public sealed partial class EventHubProgressController
{
    /// <summary>Seconds for the glance. Who touches the screen meanwhile stays.</summary>
    private const float Glance = 0.5f;

    /// <summary>How far quests and events had come when the player last looked.</summary>
    private HashSet<string> seen = [];
    private bool hasNews;

    protected override void OnShowFinished()
    {
        base.OnShowFinished();
        if (!hasNews && !progressScreenParams.triggerNewOnboardingQuestUnlockFtue)
            _updateMgrService.StartSequence(GoOnAfterGlance());
    }

    private void LookForNews()
    {
        HashSet<string> now =
        [
            .. _cardsToCreate.Select(static entry => $"{entry.CardType} {entry.GoalId} {entry.CurrentScore}"),
            .. goalSyncNamespace.GetInUseSlotIds().Select(slot => _questDisplaySnapshotManager.GetSnapshot(slot, false))
                .Select(static quest => $"{quest?.goalId} {quest?.current}"),
        ];
        hasNews = !now.IsSubsetOf(seen) || _cardsToCreate.Exists(static entry => entry.KeepsOwnScore || entry.Progress >= 1);
        seen = now;
    }

    private IEnumerator GoOnAfterGlance()
    {
        for (var end = Clock.Time + Glance; Clock.Time < end;)
        {
            yield return null;
            if (Input.ButtonDown(0) || _view is not { CtaInProgress: false } view || !view.IsShowing())
                yield break;
        }
        _view?.TriggerExit();
    }
}
