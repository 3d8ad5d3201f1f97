/// <summary>The button that plays or sells a wild card.</summary>
[NotBuilt]
public partial class InGameWildButtonController : UIBaseController
{
    public void Refresh()
    {
    }

    public void EnableClick()
    {
    }

    public void DisableClick()
    {
    }

    public void CheckAndShowWildCard()
    {
    }

    public void UpdatePrice(string price)
    {
    }

    public void OnWildButtonClicked()
    {
    }
}
