/// <summary>
/// Puts a waiting indicator, made from a template in the resources, over the screen and destroys it
/// on hiding, while alerts go to the dialog manager.
/// </summary>
public interface IActivityIndicator
{
    void ShowIndicator();

    void HideIndicator();

    void ShowAlert(string title, string message);
}

/// <summary>Shows over the screen that the player has to wait.</summary>
public class ActivityIndicatorHelper : IActivityIndicator
{
    private const string Template = "ActivityIndicator";

    private GameObject? activityIndicator;

    public void ShowIndicator()
    {
        // Repeated calls keep the indicator that is there; one destroyed elsewhere is replaced.
        if (!activityIndicator.Exists())
            activityIndicator = EngineObject.Instantiate(Resources.Load<GameObject>(Template));
    }

    public void HideIndicator()
    {
        EngineObject.Destroy(activityIndicator);
        activityIndicator = null;
    }

    public void ShowAlert(string title, string message) => Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(title, message);
}
