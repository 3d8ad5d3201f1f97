/// <summary>Passes the back key on to the application, and reports when the game rests.</summary>
public sealed class VexoApplicationBehaviour : Component
{
    protected override void OnStep()
    {
        if (Input.KeyDown(Key.Escape))
            VexoApplication.Instance?.SendHardwareBackEvent();
    }

    protected override void OnAppPause(bool paused) => VexoApplication.Instance?.SendAnalyticsEvent(
        paused ? new PauseAnalytic(PauseResumeReason.User) : new ResumeAnalytic(PauseResumeReason.User));
}
