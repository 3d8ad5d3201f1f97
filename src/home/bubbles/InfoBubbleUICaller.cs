/*
 * Opens an info bubble for the object it sits on and rests the button there for a while. The plain
 * show methods set the text if they are given one and end in Open, which turns the button off,
 * calls Display if the object is in view, waits, and then restores anchor and button. Display can
 * be overridden to show another bubble within the same sequence. The event boat and the Moku bar
 * go past Open, so they don't rest the button. OnCreated has to run first, as it finds the button
 * and records the values to restore.
 */
using System.Collections;

/// <summary>A button that opens the info bubble.</summary>
public class InfoBubbleUICaller : InfoBubbleBase
{
    public string bubbleText = "";
    public anchorPoints anchor = anchorPoints.BottomCenter;
    public Vector3 anchorOffset;

    /// <summary>Seconds until the button works again.</summary>
    public float waitTime = 1;

    private BetterButton? betterBubbleButton;
    /// <summary>
    /// The button's own setting as found on creation, needed because SetInteractable overwrites it
    /// on the button.
    /// </summary>
    private bool turnsGrey;
    private RectTransform? referenceRect;
    /// <summary>
    /// Put back after each opening, so a change to anchor or anchorOffset lasts for one bubble
    /// only.
    /// </summary>
    private (anchorPoints Anchor, Vector3 Offset) original;

    public void ShowBubbleInfoWithText(string text)
    {
        // The text stays after the bubble has gone, so a later ShowBubbleInfo shows it again.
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

    /// <summary>While the button rests it keeps its colours, as the bubble speaks of what is on it.</summary>
    public void SetInteractable(bool on)
    {
        // Off gives (false, false), on gives back the remembered setting. TurnsGrey is assigned
        // first, so it is already off when the button stops being interactable.
        if (betterBubbleButton.Exists())
            (betterBubbleButton.TurnsGrey, betterBubbleButton.Interactable) = (on && turnsGrey, on);
    }

    public bool HasButton() => betterBubbleButton.Exists();

    /// <summary>The boat of the quest that a game counts for.</summary>
    public void CheckAndShowEventInfoBubbleForInGameCounter(string goalId, string source, Action? callback) => ShowBoat(goalId, callback);

    public void CheckAndShowEventInfoForBingo(string source, Action? callback) => ShowBoat("", callback);

    public void ShowMokuBarInventoryInfoBubble(string layer, Action? onComplete, bool showOrders, bool showInventory)
    {
        if (MokuBarInfoBubbleView.Inst is not { } view)
        {
            // With no view to open, the callback runs at once, so that whoever waits for it can go
            // on.
            onComplete?.Invoke();
            return;
        }
        // The controller needs its view before the calls that change it, and the contents are
        // filled in before Open shows them.
        var bar = Services.Of<IMokuBarInfoBubbleController>();
        bar.RegisterView(view);
        bar.ToggleOrdersObj(showOrders);
        bar.ToggleInventoryObj(showInventory);
        if (showOrders)
            bar.CheckAndShowActiveCustomerOrders();
        if (showInventory)
            bar.CheckAndShowCurrentInventory();
        view.Open(onComplete);
    }

    protected override void OnCreated()
    {
        betterBubbleButton = GetComponent<BetterButton>();
        // Without a button this is false, and SetInteractable then does nothing.
        turnsGrey = betterBubbleButton.OrNull()?.TurnsGrey == true;
        referenceRect = FindRefRect();
        original = (anchor, anchorOffset);
    }

    protected virtual void Display(InfoBubbleUIController bubbles, RectTransform? reference, string layer, Action? onComplete) =>
        bubbles.DisplayInfoBubbleWithLayer(Transform, bubbleText, anchorOffset, anchor, reference, layer, onComplete);

    /// <summary>
    /// The callback is handed to the boat if both the view and the bubble exist; otherwise it runs
    /// straight away, also after a failed load.
    /// </summary>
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
        // Turned off before the sequence starts, so a quick second tap on the button doesn't open
        // the bubble again.
        SetInteractable(false);
        UpdateMgr.Inst.StartSequence(GameObject, ShowAndWait());

        IEnumerator ShowAndWait()
        {
            // If the object is scrolled away or there is no bubble controller, only the display is
            // skipped; the wait and the restoring still follow.
            if (IsInView && InfoBubbleUIController.Inst is { } bubbles && bubbles.Exists())
                Display(bubbles, referenceRect, layer, onComplete);
            // Anchor and offset may be set back only after Display has read them. The button comes
            // back last, when the original place is ready for the next tap.
            yield return waitTime;
            (anchor, anchorOffset) = original;
            SetInteractable(true);
        }
    }
}
