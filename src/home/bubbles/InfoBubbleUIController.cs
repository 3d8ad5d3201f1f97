public interface IInfoBubbleUIController
{
    void DisplayPreGameInfoBubble(Transform caller, string titleString, string descString);

    void DisplayPreGameInfoBubble(Transform caller, string titleString, string descString, Vector3 offset);

    void DisplayShopV3InfoBubble(Transform caller, string titleString, string descString, Vector3 offset);

    void SetupInfoBubble(Transform transform);

    void QuickDismiss();
}

/// <summary>The one bubble that explains things. Each kind of content has a file of its own.</summary>
[NotBuilt]
public partial class InfoBubbleUIController : InfoBubbleBase, IInfoBubbleUIController
{
    [NotStored]
    public bool isShowing;

    [NotStored]
    public bool showingBingoBubble;

    [NotStored]
    public bool showingEventBubble;

    public static InfoBubbleUIController? Inst { get; protected set; }

    public bool ShowingPanelInfoBubble => isShowing;

    public bool ShowingInGameBingoInfoBubble => showingBingoBubble;

    public bool ShowingInGameEventInfoBubble => showingEventBubble;

    public void DisplayPreGameInfoBubble(Transform caller, string titleString, string descString)
    {
    }

    public void DisplayPreGameInfoBubble(Transform caller, string titleString, string descString, Vector3 offset)
    {
    }

    public void DisplayShopV3InfoBubble(Transform caller, string titleString, string descString, Vector3 offset)
    {
    }

    public void SetupInfoBubble(Transform transform)
    {
    }

    public void EnableBubbleInfo(bool enable)
    {
    }

    public void QuickDismiss()
    {
    }

    public void DisplayMoreCardsHelperCardsInfoBubble(Transform caller, Action? callback, float duration) => callback?.Invoke();
}
