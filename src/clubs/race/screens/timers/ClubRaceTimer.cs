/*
 * Shows the time left in the current phase of the race and reports when it is over. The view
 * raises ViewTick each second, and the controller answers by working out a phase label and a time
 * text. A time goes to the view, while an empty one means the phase has run out: the label is
 * shown instead and OnTimerOut is raised, again and again at intervals until a time is there.
 * OnTimerTick passes both strings on with each tick.
 */
using System.Collections;

/// <summary>Counts down to the end of what the race is doing, and tells once it is over.</summary>
public interface IClubRaceTimerController
{
    event Action? OnTimerOut;

    /// <summary>Each second: what the race is doing, and the time left.</summary>
    event Action<string, string>? OnTimerTick;

    void Init();

    void OnViewDestroy();
}

public interface IClubRaceTimerView
{
    event Action? ViewTick;

    void SetTimer(string left);

    void Show();

    void Hide();
}

public sealed class ClubRaceTimerController(IClubRaceTimerView view, IClubRaceSolitaireGameUIManager race, ITimeUtils timeUtils, ITextWrapper text)
    : IClubRaceTimerController
{
    private const int timeOutRetryInterval = 5;

    /// <summary>
    /// Ticks since the time ran out, set back to 0 as soon as there is a time again.
    /// </summary>
    private long secondsSinceTimeOut;

    public event Action? OnTimerOut;

    public event Action<string, string>? OnTimerTick;

    public void Init() => view.ViewTick += UpdateView;

    public void OnViewDestroy() => view.ViewTick -= UpdateView;

    private void UpdateView()
    {
        var (label, time) = (PhaseLabel(), TimeText());
        // An empty text is the sign that the time is over, so TimeText must not return one while
        // time is left.
        if (time.Length > 0)
        {
            secondsSinceTimeOut = 0;
            // Raised on the first tick without time and then on each fifth: the count is tested
            // before it grows, so 0, 5 and 10 pass and the ticks between do nothing here.
            view.SetTimer(time);
        }
        else if (secondsSinceTimeOut++ % timeOutRetryInterval == 0)
        {
            view.SetTimer(label);
            OnTimerOut?.Invoke();
        }
        OnTimerTick?.Invoke(label, time);
    }

    /// <summary>
    /// A state without a label of its own is shown by its name in the code.
    /// </summary>
    private string PhaseLabel() => race.GetClubRaceState() switch
    {
        ClubRaceState.QUALIFICATION => Translate("cr_timer_label_qualification_in_progress"),
        ClubRaceState.QUALIFICATION_END => Translate("cr_timer_label_qualification_ended"),
        ClubRaceState.ACTIVE => Translate("cr_timer_label_active"),
        ClubRaceState.RESULTS => Translate("cr_timer_label_results"),
        var state => $"{state}",
    };

    /// <summary>Empty once the time is over.</summary>
    private string TimeText()
    {
        // No race counts as time over, so OnTimerOut is raised for it as well.
        if (race.GetClubRace() is not { } current)
            return "";
        var now = timeUtils.NowUTC;
        // The order of the ACTIVE cases matters. A race past its end gives an empty text first of
        // all, then a participant gets the number of the day and the time left in it, and others
        // get the time to the end of the race. States not listed, such as RESULTS, have no time,
        // so the timer shows their label.
        return current.state switch
        {
            ClubRaceState.ACTIVE when current.raceEndDateTime <= now => "",
            ClubRaceState.ACTIVE when race.GetParticipant() != null => Translate("cr_timer_race_day", $"{race.CurrentDayInRace()}", $"{race.TotalDaysInRace()}")
                + "\n" + timeUtils.GetTimeString_V2_Localized(race.TimeLeftInCurrentRaceDay()),
            ClubRaceState.ACTIVE => timeUtils.GetTimeString_V2_Localized(current.raceEndDateTime - now),
            ClubRaceState.QUALIFICATION => Until(current.qualificationEndDateTime),
            ClubRaceState.QUALIFICATION_END => Until(current.raceStartDateTime),
            _ => "",
        };

        // The last second already counts as over: 1.5 seconds left still gives a text, exactly 1
        // gives none.
        string Until(DateTime end) => end - now > TimeSpan.FromSeconds(1) ? timeUtils.GetTimeString_V2_Localized(end - now) : "";
    }

    private string Translate(string key, params string[] values) => text.TranslateIfContains(key, values);
}

public class ClubRaceTimerView : Component, IClubRaceTimerView
{
    public GameObject? timerGrp;
    public Label? timerTxt;

    public event Action? ViewTick;

    public IClubRaceTimerController Controller { get; private set; } = null!;

    public void SetTimer(string left) => timerTxt!.Text = left;

    public void Show() => timerGrp!.SetActive(true);

    public void Hide() => timerGrp!.SetActive(false);

    protected override void OnCreated()
    {
        Controller = Services.Make<ClubRaceTimerController>(this);
        // Subscribes the controller before the ticking starts, so the first tick already fills the
        // timer.
        Controller.Init();
        UpdateMgr.Inst.StartSequence(GameObject, DoTick());
    }

    /// <summary>
    /// The controller is missing if the view is destroyed without OnCreated having run.
    /// </summary>
    protected override void OnDestroyed() => Controller?.OnViewDestroy();

    private IEnumerator DoTick()
    {
        // Has no end of its own. After the controller unsubscribes, a tick does nothing unless
        // others listen.
        while (true)
        {
            ViewTick?.Invoke();
            yield return 1f;
        }
    }
}
