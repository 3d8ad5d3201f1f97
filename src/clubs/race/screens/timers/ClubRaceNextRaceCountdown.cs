/*
 * Counts down to the next race while the results of the last one stand. Refresh is the way in: it
 * ends any running count, checks whether the countdown applies, and either hides the view or shows
 * it and starts a new count. OnTimerOut tells listeners that the count has run out. The view makes
 * its controller on the first request.
 */
using System.Collections;

/// <summary>After a race whose reward is taken, the time until the next one.</summary>
public interface IClubRaceNextRaceCountdownController
{
    event Action? OnTimerOut;

    void Refresh();

    void OnViewDestroy();
}

public interface IClubRaceNextRaceCountdownView
{
    GameObject GameObject { get; }

    void Show();

    void Hide();

    void UpdateTimeRemainingMessage(string msg);
}

public sealed class ClubRaceNextRaceCountdownController(IClubRaceNextRaceCountdownView view, IClubRaceSolitaireGameUIManager race, ITextWrapper text,
    IClubRaceRewardManager rewards, IUpdateMgrService updateMgr) : IClubRaceNextRaceCountdownController
{
    private CoroutineHandle? counting;

    public event Action? OnTimerOut;

    /// <summary>
    /// Applies when v1.1 is on, a next race lies ahead, the results are showing and no reward is
    /// waiting. While a reward can be collected the countdown stays away, so Refresh has to be
    /// called again once it is taken.
    /// </summary>
    private bool ShouldShow => race.IsV1_1Enabled() && race.GetTimeSpanUntilNextRace() > TimeSpan.Zero && race.GetClubRaceState() == ClubRaceState.RESULTS
        && !rewards.CanCollectReward();

    public void Refresh()
    {
        // Serves here to stop the earlier count, so repeated calls don't leave two writing to the
        // same label.
        OnViewDestroy();
        if (!ShouldShow)
        {
            view.Hide();
            return;
        }
        // The view is shown before the sequence is started on its GameObject.
        view.Show();
        counting = updateMgr.StartSequence(view.GameObject, DoCount());
    }

    public void OnViewDestroy()
    {
        counting?.Stop();
        counting = null;
    }

    private IEnumerator DoCount()
    {
        // The time is asked for anew each second rather than counted down here, so late ticks
        // don't add up to an error.
        while (race.GetTimeSpanUntilNextRace() is var left && left > TimeSpan.Zero)
        {
            view.UpdateTimeRemainingMessage($"{text.TranslateIfContains("cr_next_race_in", [])} {race.GetTimeUntilNextRaceString(left)}");
            yield return 1f;
        }
        // Reached when the time runs out, not when the count is stopped by Refresh or destruction.
        OnTimerOut?.Invoke();
    }
}

public class ClubRaceNextRaceCountdownView : Component, IClubRaceNextRaceCountdownView
{
    public GameObject? root;
    public Label? messageText;

    /// <summary>
    /// Stays null until GetController is called, so destruction has nothing to stop if nobody asked
    /// for it.
    /// </summary>
    private IClubRaceNextRaceCountdownController? controller;

    /// <summary>Others may want it before this view has woken.</summary>
    public IClubRaceNextRaceCountdownController GetController() => controller ??= Services.Make<ClubRaceNextRaceCountdownController>(this);

    public void Show() => root!.SetActive(true);

    public void Hide() => root!.SetActive(false);

    public void UpdateTimeRemainingMessage(string msg) => messageText!.Text = msg;

    protected override void OnDestroyed() => controller?.OnViewDestroy();
}
