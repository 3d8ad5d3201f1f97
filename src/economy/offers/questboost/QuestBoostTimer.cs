/*
 * Shows a running boost's remaining time as a clock, and stays hidden when none runs or the
 * server's clock isn't known; at zero it hides again and has the controller tell its end
 * listeners.
 */
using System.Collections;

/// <summary>How long quests still pay more, on screens that sell nothing.</summary>
public sealed class QuestBoostTimer : Component
{
    public GameObject MainView = null!;
    public Label ClockText = null!;

    private static IQuestBoostController controller => Controllers.QuestBoost;

    /// <summary>Whole days are not shown.</summary>
    public static string GetHourMinuteSecond(TimeSpan left) => $"{left:hh\\:mm\\:ss}";

    protected override void OnFirstStep()
    {
        MainView.SetActive(false);
        UpdateMgr.Inst.StartSequence(GameObject, DoCountDown());
    }

    private IEnumerator DoCountDown()
    {
        if (!controller.IsBoostActive)
            yield break;
        if (!CurrentTime.IsSynched())
        {
            QuestBoostPurchaseHandler.ShowOffline();
            yield break;
        }
        MainView.SetActive(true);
        // Asks the controller anew each round instead of counting down itself, so the clock
        // follows the stored end even if a round comes late.
        for (var left = controller.RemainingTime; left > TimeSpan.Zero; left = controller.RemainingTime)
        {
            ClockText.Text = GetHourMinuteSecond(left);
            yield return 1f;
        }
        MainView.SetActive(false);
        controller.AnnounceBoostEnd();
    }
}
