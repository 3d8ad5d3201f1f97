/// <summary>How long the club's perks still run, or when the next ones come.</summary>
public class PerkTimeBoard : Component
{
    public GameObject? perkIslandTimeBoardGO;
    public Label? remainingTimeTitleTextUI;
    public Label? remainingTimeTextUI;

    private ClubPerkVolcanoTimer? timer;

    protected override void OnEnabled()
    {
        // Hidden first, so the board stays away when there is no timer or nothing to report.
        perkIslandTimeBoardGO!.SetActive(false);
        if ((timer = ClubPerkVolcanoTimer.Inst) == null)
            return;
        timer.onCurEventOngoing += ShowTimeLeft;
        timer.onNextEventPlanned += ShowTimeToNext;
        timer.onNoCurAndNextEvent += Hide;
        // Must come after the subscriptions, so that whatever this call raises already reaches the
        // handlers above.
        timer.UpdateEventTimer();
    }

    protected override void OnDisabled()
    {
        // The field keeps the very timer that was subscribed to, so the handlers come off that one
        // even if Inst has changed since. It is null if OnEnabled found none.
        if (timer == null)
            return;
        timer.onCurEventOngoing -= ShowTimeLeft;
        timer.onNextEventPlanned -= ShowTimeToNext;
        timer.onNoCurAndNextEvent -= Hide;
    }

    private void ShowTimeLeft(TimeSpan left) => Show("time_left", left);

    private void ShowTimeToNext(TimeSpan left) => Show("time_to_next_event", left);

    private void Show(string title, TimeSpan left)
    {
        perkIslandTimeBoardGO!.SetActive(true);
        remainingTimeTitleTextUI!.Text = Text.Inst.TranslateIfContains(title);
        remainingTimeTextUI!.Text = TimeUtils.GetTimeString(left);
    }

    private void Hide() => perkIslandTimeBoardGO!.SetActive(false);
}
