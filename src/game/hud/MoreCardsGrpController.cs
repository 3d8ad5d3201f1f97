/// <summary>Sells more cards once the stock is empty.</summary>
[NotBuilt]
public partial class MoreCardsGrpController : Component
{
    public enum MoreCardsHelperCardsState
    {
        NOT_USED = 0,
        READY_INFO_BUBBLE = 1,
        DONE = 2,
    }

    public bool shouldShowBanner;

    public bool IsShowing => false;

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void HideMoreCardsView()
    {
    }

    public void EnableClick()
    {
    }

    public void DisableClick()
    {
    }

    public void OnClickMoreCardsButton()
    {
    }

    public void SetUpPrice()
    {
    }

    public CoroutineHandle? UpdateForVuruCardsEvent() => null;

    public void Play10MoreCardsFx()
    {
    }

    public bool MoreCardUsageEnabled() => false;

    public bool MoreCardUsageNotEnabled() => false;

    public bool MoreCardsContainsAHelperCard() => false;

    public bool MoreCardsDoesNOTContainAHelperCard() => false;

    public void UpdateTutorialHighlightObjRectSize(float size_x, float size_y)
    {
    }
}

/// <summary>The event that adds cards to each purchase.</summary>
public class MoreCardsEventCfg : ValidatedScriptableObject
{
    public bool ENABLE_MORE_CARDS_EVENT;
    public int MORE_CARDS_EVENT_AMOUNT = 5;

    /// <summary>Minutes between two banners.</summary>
    public float MORE_CARDS_BANNER_COOLDOWN = 30;

    public static MoreCardsEventCfg? Inst => LorvaneGlobals.Inst?.moreCardsEventCfg;
}
