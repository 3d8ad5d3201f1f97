/*
 * Keeps the countdown current from the moment its object is enabled, rewriting the text or, once
 * free time is over, having the whole pre-game screen update.
 */
using System.Collections;

/// <summary>Counts down the time in which games cost nothing.</summary>
public sealed class PreGameFreeplayTimer : PreGameDisplay
{
    private const float SecondsBetweenUpdates = 0.9f;

    public Label remainingTimeText = null!;

    private CoroutineHandle? counting;

    protected override void OnEnabled() => UpdateMgr.Inst.StartSequence(ref counting, GameObject, Count());

    protected override void Refresh() =>
        remainingTimeText.Text = TimeUtils.GetTimeString_V2_Localized(TimerSyncData.Inst.freePlayTimer.TimeRemaining, true);

    private IEnumerator Count()
    {
        while (true)
        {
            // The else belongs to the inner if: without a visible screen neither branch runs, and
            // the loop only waits for its next turn.
            if (LorvanePreGame.Inst is { } screen && screen.Exists() && screen.IsShowing())
                if (TimerSyncData.Inst.freePlayTimer.IsExpired)
                    screen.UpdatePreGameScreen();
                else
                    Refresh();
            yield return SecondsBetweenUpdates;
        }
    }
}
