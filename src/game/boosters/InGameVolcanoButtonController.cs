/// <summary>The button that plays or sells a volcano card.</summary>
[NotBuilt]
public partial class InGameVolcanoButtonController : UIBaseController
{
    /// <summary>A volcano show is running.</summary>
    public static bool volcanoSequenceActive;

    public void Refresh()
    {
    }

    public void EnableClick()
    {
    }

    public void DisableClick()
    {
    }

    public void UpdatePrice(string price)
    {
    }

    public void OnVolcanoButtonClicked()
    {
    }

    public bool HasVolcanoCards() => false;
}
