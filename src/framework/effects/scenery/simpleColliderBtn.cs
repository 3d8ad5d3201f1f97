/// <summary>Makes a touchable object of the world a button.</summary>
public class simpleColliderBtn : Component, IPointerDownHandler, IPointerUpHandler
{
    private const string EndOfWorld = "end_of_world";

    public string AnalyticsAction = "";
    public string AnalyticsVarChar2 = "";
    public EventCallback OnClick = new();

    /// <summary>Taking the press is what makes the release come here.</summary>
    public void OnPointerDown(PointerEvent data)
    {
    }

    public void OnPointerUp(PointerEvent data)
    {
        OnClick.Invoke();
        if (AnalyticsAction == EndOfWorld && AnalyticsVarChar2 != "")
            Services.Of<IEndOfWorldAnalytics>().SendShowScoreboardAnalytic();
    }
}
