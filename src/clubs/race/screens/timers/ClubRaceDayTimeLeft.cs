/*
 * Shows a banner with the number of the race day for three seconds, at most once per Pacific
 * calendar day. ResolveDisplayMessage is a step in a chain: it calls completeAction in each case,
 * at once if there is nothing to show and otherwise after the banner is gone. The preferences keep
 * when it was last shown.
 */
using System.Collections;
using System.Globalization;

/// <summary>Tells once a day which day of the race it is.</summary>
public interface IClubRaceDayTimeLeftController
{
    void ResolveDisplayMessage(Action? completeAction);
}

public interface IClubRaceDayTimeLeftView
{
    void DisplayMessage(bool show, string message);
}

public sealed class ClubRaceDayTimeLeftController(IClubRaceDayTimeLeftView view, IClubRaceSolitaireGameUIManager race, IOwnPrefsService playerPrefs,
    ITimeUtils timeUtils, ITextWrapper text) : IClubRaceDayTimeLeftController
{
    private const string SAVE_KEY = "club_race_entered_pst";
    private const float SecondsToRead = 3;

    public void ResolveDisplayMessage(Action? completeAction)
    {
        // The day turns at midnight Pacific time, not at the player's own midnight.
        var now = timeUtils.ConvertToPacificTime(timeUtils.NowUTC);
        if (!race.IsV1_1Enabled() || !race.PlayerHasQualified() || WasSeenOn(now))
        {
            completeAction?.Invoke();
            return;
        }
        UpdateMgr.Inst.StartSequence(DoShow(completeAction));
        // Stored as soon as the banner is started, so a second call on the same day goes straight
        // to its completeAction.
        playerPrefs.SetString(SAVE_KEY, now.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Dates are compared, not spans of time: a banner seen at 23:50 doesn't hold back one at
    /// 00:10. An empty entry counts as not seen.
    /// </summary>
    private bool WasSeenOn(DateTime day) => playerPrefs.GetString(SAVE_KEY) is var stored && !string.IsNullOrWhiteSpace(stored)
        && timeUtils.GetDateTimeFromString(stored, TimeUtils.DefaultTimeZone.UTC).Date == day.Date;

    private IEnumerator DoShow(Action? completeAction)
    {
        view.DisplayMessage(true, text.TranslateIfContains("cr_timer_club_race_day", [$"{race.CurrentDayInRace()}", $"{race.TotalDaysInRace()}"]));
        yield return SecondsToRead;
        view.DisplayMessage(false, "");
        completeAction?.Invoke();
    }
}

public class ClubRaceDayTimeLeftView : Component, IClubRaceDayTimeLeftView
{
    public GameObject? banner;
    public Label? messageText;

    public void DisplayMessage(bool show, string message)
    {
        // The controller's sequence isn't bound to this object, so its closing call may arrive
        // after the view is destroyed. Returning here lets the sequence go on to completeAction.
        if (!this.Exists())
            return;
        banner!.SetActive(show);
        messageText!.Text = message;
    }

    protected override void OnCreated()
    {
        // Cleared before registering, so a message that registering brings about isn't wiped.
        DisplayMessage(false, "");
        Services.Of<IClubRaceViewManager>().RegisterDayTimeLeftView(this);
    }
}
