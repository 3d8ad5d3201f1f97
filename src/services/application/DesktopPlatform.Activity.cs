/// <summary>Shows one spinner while any request for it is open. It survives scene loads.</summary>
public partial class DesktopPlatform
{
    private const string Spinner = "ActivityIndicator";

    private int activityCount;
    private GameObject? indicator;

    public bool HasActivityIndicator => activityCount > 0;

    public void StartActivity(float x, float y)
    {
        if (activityCount++ > 0)
            return;
        Log.Info($"Start Activity Indicator at {Screen.Width * x},{Screen.Height * y}");
        if (Resources.Find<GameObject>(Spinner) is not { } template)
            return;
        indicator = EngineObject.Instantiate(template);
        SceneManager.KeepAcrossLoads(indicator);
    }

    public void StopActivity()
    {
        if (activityCount == 0 || --activityCount > 0)
            return;
        Log.Info("Stopping Activity Indicator");
        EngineObject.Destroy(indicator);
    }
}
