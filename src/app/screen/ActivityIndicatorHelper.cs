public interface IActivityIndicator
{
    void ShowIndicator();

    void HideIndicator();

    void ShowAlert(string title, string message);
}

/// <summary>The sign that the player has to wait.</summary>
[NotBuilt]
public partial class ActivityIndicatorHelper : IActivityIndicator
{
    public void ShowIndicator()
    {
    }

    public void HideIndicator()
    {
    }

    public void ShowAlert(string title, string message)
    {
    }
}
