/*
 * Shows a countdown to a given moment and calls back when it is reached. StartCooldown replaces
 * any count still running, and the sequence rewrites the label each second from the clock, then
 * clears it, hides the container and calls back.
 */
using System.Collections;
using System.Globalization;

public interface IClubRacePlayButtonCooldownView
{
    void StartCooldown(DateTime endDateTime, Action? timerEndsCallback);

    void Hide();
}

/// <summary>The time until a button wakes again.</summary>
public class ClubRacePlayButtonCooldownView : Component, IClubRacePlayButtonCooldownView
{
    public Label? cooldownMessageText;
    public GameObject? container;

    private CoroutineHandle? timerCoro;

    public void StartCooldown(DateTime endDateTime, Action? timerEndsCallback)
    {
        // Leaves one count at a time. The callback of a count stopped here isn't called.
        Stop();
        container!.SetActive(true);
        timerCoro = UpdateMgr.Inst.StartSequence(GameObject, DoCount(endDateTime, timerEndsCallback));
    }

    public void Hide() => container!.SetActive(false);

    protected override void OnDestroyed() => Stop();

    private void Stop()
    {
        timerCoro?.Stop();
        timerCoro = null;
        // Also reached from OnDestroyed, when the label may already be gone.
        cooldownMessageText.OrNull()?.Text = "";
    }

    private IEnumerator DoCount(DateTime end, Action? timerEndsCallback)
    {
        // An end that has already passed skips the loop and goes straight to the callback.
        while (end - CurrentTime.NowUTC() is var left && left > TimeSpan.Zero)
        {
            cooldownMessageText!.Text = left.ToString("hh':'mm':'ss", CultureInfo.InvariantCulture);
            yield return 1f;
        }
        cooldownMessageText!.Text = "";
        Hide();
        timerEndsCallback?.Invoke();
    }
}
