/// <summary>The program is minimised, comes back or ends; and the back button during a game.</summary>
public partial class Lorvane
{
    /// <summary>Saves all progress now.</summary>
    public void ForceSaveAll()
    {
        var prefs = GamePrefs.Inst;
        // Both saves come before the flush, so that one flush covers the progress and the
        // analytics data.
        prefs.Save(savedData, false);
        prefs.Save(LorvaneAnalyticsV2.savedData, false);
        prefs.FlushAll();
        prefs.UrgentlyPerformAnyPendingFlushes();
    }

    public static void PrePauseAnalytics()
    {
        // The same pauseClassName is reported as hidden in PostResumeAnalytics, so the two calls
        // have to keep using one name.
        ScreenTrackingController.TrackUIScreenVisible(pauseClassName, pauseClassName, "out_of_app");
        LorvaneAnalyticsV2.ImmediatelySendPendingAnalyticEvents();
    }

    public static void PostResumeAnalytics() => ScreenTrackingController.TrackUIScreenHidden(pauseClassName);

    public void OnBackButton()
    {
        // A failure in the dialog or in quitting is logged here and does not reach whoever raised
        // the back button event.
        try
        {
            if (!isPlayingGame)
            {
                HOKU.Error("Lorvane_UIs calling TryShowQuitDialog", HOKU.Topic.MISC);
                Services.Of<ILorvaneDialogs>().TryShowQuitDialog();
            }
            else if (LorvaneVexoButtons.Inst.Exists())
                WayOff.Take(static () => LorvaneVexoButtons.Inst.QuitGame());
        }
        catch (Exception exception)
        {
            HOKU.Warn("The back button could not ask whether to quit", HOKU.Topic.MISC, exception);
        }
    }

    protected override void OnAppPause(bool paused)
    {
        Services.Of<IInstrumentationService>().ApplicationBreadCrumb($"OnApplicationPause {paused}");
        // Progress is saved before the analytics go out, so an exception there cannot cost the
        // player the save. The return keeps the steps below for the way back.
        if (paused)
        {
            ForceSaveAll();
            PrePauseAnalytics();
            return;
        }
        if (forceButtonPressStateClearUponForeground && UIEventModalStack.Inst.Exists())
        {
            TempAnalyticHelper.SendTempAnalytic("startup_button_state_reset");
            UIEventModalStack.Inst.ForceUnsetCurrentButton();
        }
        Services.Of<ISystemProxySettingsProvider>().RefreshFromApplicationPause();
        PostResumeAnalytics();
        if (HomeMap.IsShowing)
            CrossPromoMgr.Inst.OrNull()?.CheckInstallations();
    }

    protected override void OnAppQuit()
    {
        // Told first, so that the quit is reported even if saving throws.
        CrashRecovery.ApplicationQuit();
        ForceSaveAll();
    }
}
