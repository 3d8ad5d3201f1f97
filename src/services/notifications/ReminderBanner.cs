using System.Collections;

/// <summary>
/// Slides a reminder in above the map, when nothing else wants the player's eye: never over a game, a dialog or a way that somebody walks. What
/// fell due meanwhile waits.
/// </summary>
public sealed class ReminderBanner : Component
{
    private const float SecondsOfCalm = 3;
    private const float SecondsShown = 5;
    private const float SecondsBetween = 600;

    public GameObject? panel;
    public Label? title;
    public Label? message;

    private bool isClosed;

    /// <summary>The player has read it.</summary>
    public void Close() => isClosed = true;

    protected override void OnFirstStep() => StartRoutine(Run());

    private IEnumerator Run()
    {
        while (true)
        {
            for (var calm = 0f; calm < SecondsOfCalm; calm = HomeMap.IsFree ? calm + 1 : 0)
                yield return new WaitForSeconds(1);
            if (Services.Of<ILNManager>().TakeDue() is not { } reminder)
                continue;
            yield return Show(reminder);
            yield return new WaitForSeconds(SecondsBetween);
        }
    }

    private IEnumerator Show(NotificationReceivedEventArgs reminder)
    {
        title.OrNull()?.Text = Text.Inst.TranslateIfContains(reminder.Title);
        message.OrNull()?.Text = Text.Inst.TranslateIfContains(reminder.Message);
        isClosed = false;
        panel!.SetActive(true);
        var animator = panel.GetComponent<Animator>();
        animator.OrNull()?.Play("Show");
        BatteryOptimizer.WakeUp(SecondsShown);
        for (var end = Clock.Time + SecondsShown; Clock.Time < end && !isClosed && HomeMap.IsFree;)
            yield return null;
        animator.OrNull()?.Play("Hide");
        yield return new WaitForSeconds(1);
        panel.SetActive(false);
    }
}
