/// <summary>A button that opens the info bubble.</summary>
[NotBuilt]
public partial class InfoBubbleUICaller : InfoBubbleBase
{
    public string bubbleText = "";

    public void ShowBubbleInfoWithText(string text)
    {
        bubbleText = text;
        ShowBubbleInfo();
    }

    public void ShowBubbleInfoWithTextAndLayer(string text, string layerName)
    {
        bubbleText = text;
        ShowBubbleInfoWithNewLayer(layerName, null);
    }

    public void ShowReveruvBubble(string text, string layerName, Vector2 pointerPos, float pointerRot)
    {
    }

    public void SetInteractable(bool on)
    {
    }

    public bool HasButton() => false;

    public void CheckAndShowEventInfoBubbleForInGameCounter(string goalId, string source, Action? callback) => callback?.Invoke();
    public void CheckAndShowEventInfoForBingo(string source, Action? callback) => callback?.Invoke();
    public void ShowMokuBarInventoryInfoBubble(string source, Action? callback, bool enableButton, bool withDelay) => callback?.Invoke();
}
