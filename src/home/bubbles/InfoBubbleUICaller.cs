using System.Collections;

/// <summary>A button that opens the info bubble.</summary>
[NotBuilt("the bubble of the bar")]
public partial class InfoBubbleUICaller : InfoBubbleBase
{
    public string bubbleText = "";
    public anchorPoints anchor = anchorPoints.BottomCenter;
    public Vector3 anchorOffset;

    /// <summary>Seconds until the button works again.</summary>
    public float waitTime = 1;

    private BetterButton? betterBubbleButton;
    private RectTransform? referenceRect;
    private (anchorPoints Anchor, Vector3 Offset) original;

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

    public override void ShowBubbleInfo()
    {
        base.ShowBubbleInfo();
        Open("", null);
    }

    public override void ShowBubbleInfoWithNewLayer(string layer, Action? onComplete)
    {
        base.ShowBubbleInfoWithNewLayer(layer, onComplete);
        Open(layer, onComplete);
    }

    public void ShowReveruvBubble(string text, string layerName, Vector2 pointerPos, float pointerRot)
    {
        ShowBubbleInfoWithTextAndLayer(text, layerName);
        InfoBubbleUIController.Inst.OrNull()?.SetInfoPointerForReveruvBubble(pointerPos, pointerRot);
    }

    public void SetInteractable(bool on) => betterBubbleButton.OrNull()?.Interactable = on;

    public bool HasButton() => betterBubbleButton.Exists();

    /// <summary>The boat of the quest that a game counts for.</summary>
    public void CheckAndShowEventInfoBubbleForInGameCounter(string goalId, string source, Action? callback) => ShowBoat(goalId, callback);

    public void CheckAndShowEventInfoForBingo(string source, Action? callback) => ShowBoat("", callback);

    public void ShowMokuBarInventoryInfoBubble(string source, Action? callback, bool enableButton, bool withDelay) => callback?.Invoke();

    protected override void OnCreated()
    {
        betterBubbleButton = GetComponent<BetterButton>();
        referenceRect = FindRefRect();
        original = (anchor, anchorOffset);
    }

    private void ShowBoat(string goalId, Action? callback) => BingoInfoBubbleView.LoadAndCall(view =>
    {
        if (view.Exists() && InfoBubbleUIController.Inst is { } bubble && bubble.Exists())
            bubble.DisplayEventBoat(Transform, view, goalId, callback);
        else
            callback?.Invoke();
    }, true, true);

    /// <summary>What a list has scrolled away has nothing to explain.</summary>
    private bool IsInView => !referenceRect.Exists() || Transform is not RectTransform own || ScrollHelper.IsInside(own, referenceRect, false);

    private void Open(string layer, Action? onComplete)
    {
        SetInteractable(false);
        UpdateMgr.Inst.StartSequence(GameObject, ShowAndWait());

        IEnumerator ShowAndWait()
        {
            if (IsInView)
                InfoBubbleUIController.Inst.OrNull()?.DisplayInfoBubbleWithLayer(Transform, bubbleText, anchorOffset, anchor, referenceRect, layer, onComplete);
            yield return waitTime;
            (anchor, anchorOffset) = original;
            SetInteractable(true);
        }
    }
}
