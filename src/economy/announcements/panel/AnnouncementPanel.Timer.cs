public partial class AnnouncementPanel
{
    private const string OutOfTime = "timer_out_of_time_zeroes";
    /// <summary>
    /// Compared with a squared length, so an override shorter than 0.00001 counts as not set.
    /// </summary>
    private const float SmallestOverride = 1e-10f;

    private static readonly Vector3 DefaultTimerPosition = new(0, 219, 0);

    /// <summary>Called each second by the template.</summary>
    public void UpdateTimerText()
    {
        if (!timerObj.Exists() || _cfg is not { isShowTimer: true } announcement)
            return;
        var timers = Locator.Inst.GetRequiredService<ITimerTextUtils>();
        // The controller's end time comes first, then the record's own timer. The campaign's text
        // replaces either when it is empty or when the record is a bogo offer with a duration.
        var text = panelController?.SetsEndTime() == true
            ? timers.GetTimerText(panelController.GetEndTime(), OutOfTime)
            : timers.GetTimerText(announcement, OutOfTime);
        if (text == "" || announcement.IsBogoOfferWithDuration(dipsCampaign))
            text = timers.GetTimerText(dipsCampaign, OutOfTime);
        // An expired timer is hidden only for a record with a special offer group; otherwise the
        // expired text is shown. Once hidden, it stays so until InitializeTimer runs again.
        if (text == "" || text == timers.ExpiredTextKey && announcement.specialOfferGroupId != "")
            timerObj.SetActive(false);
        else
            timerText_tmp.OrNull()?.Text = text == timers.ExpiredTextKey || text == OutOfTime ? Text.Inst.TranslateIfContains(text) : text;
        // Comes last so that it overrides the text just set: an intro event keeps its timer blank.
        if (eventHub?.IsEnabled() == true && eventHub.GetIntroEventConfig()?.IsIntroEvent(announcement.id) == true)
            timerText_tmp.OrNull()?.Text = "";
    }

    protected virtual void SetTimerPosition()
    {
        if (!timerObj.Exists())
            return;
        // The first source that is set wins: the panel's override, then the record's manual place,
        // then the default.
        timerObj.Transform.LocalPosition = TimerPosOverride.sqrMagnitude >= SmallestOverride ? TimerPosOverride
            : _cfg is { setManualTimerPos: true, timerPosition: { } place } ? new Vector3(place.xPos, place.yPos, 0)
            : DefaultTimerPosition;
    }

    private void InitializeTimer(AnnouncementCfg announcement)
    {
        timerObj.OrNull()?.SetActive(announcement.isShowTimer);
        if (!timerObj.Exists() || !timerObj.ActiveSelf)
            return;
        timerBackgroundImage.OrNull()?.Enabled = !announcement.isTimerBackgroundOff;
        SetTimerPosition();
        UpdateTimerText();
    }
}
