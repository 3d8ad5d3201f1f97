/*
 * Shows and hides the undo panel and hands clicks on its button to the undo feature. Show and Hide
 * each start a sequence on the update manager: DoShow refreshes the view controller, opens the
 * panel and enables the button last, while DoHide lets the animation run out before it closes the
 * panel. The view controller is made on first use, with this object as its view.
 */
using System.Collections;

/// <summary>The undo button with its price.</summary>
public class UndoGrpController : Component, IUndoFeatureView
{
    private const float Debounce = 0.5f;

    public BetterButton undoBtn = null!;
    public UndoCostUI undoCostUI = null!;
    public GameObject panel = null!;

    [OptionalReference]
    public Animator? anim;

    /// <summary>How many undos the player owns.</summary>
    public GameObject undoCountUI = null!;
    public Label undoCountText = null!;

    private readonly SimpleDebouncer _debounce = new(Debounce);
    private UndoFeatureViewController? _controller;
    private CoroutineHandle? hideCoro;

    public bool IsShowing => panel.ActiveSelf && !IsHiding;

    /// <summary>
    /// A panel that is still playing Hide counts as hidden although it is active, so IsShowing
    /// turns false before the panel is gone.
    /// </summary>
    public bool IsHiding => !panel.ActiveSelf || anim.Exists() && anim.StateOn().Name == "Hide";

    public void OnClickUndoButton()
    {
        if (!_debounce.PerformDebounceCheck())
            return;
        Locator.Inst.GetRequiredService<IUndoFeature>().TryToUse(null);
        // The result of the attempt isn't looked at; price and view are refreshed after it either
        // way.
        undoCostUI.SetupPrice();
        UpdateViewController();
    }

    public void Show()
    {
        // A hide that still waits for its animation would otherwise close the panel after it was
        // opened again.
        hideCoro?.Stop();
        UpdateMgr.Inst.StartSequence(GameObject, DoShow());
    }

    public void Hide()
    {
        DisableClick();
        hideCoro = UpdateMgr.Inst.StartSequence(GameObject, DoHide());
    }

    public void EnableClick() => undoBtn.Interactable = true;

    public void DisableClick() => undoBtn.Interactable = false;

    public void SetCountVisibility(bool visible) => undoCountUI.SetActive(visible);

    public void SetCountText(string text) => undoCountText.Text = text;

    public void UpdateViewController() => (_controller ??= new UndoFeatureViewController(this, Services.Of<IStoreInventory>())).Update();

    private IEnumerator DoShow()
    {
        UpdateViewController();
        panel.SetActive(true);
        // Waits frame by frame, with the panel already open, until the animator can take the Play.
        // Without an animator the loop ends at once.
        while (anim.Exists() && !anim.IsInitialised)
            yield return null;
        anim.OrNull()?.Play("Show", -1, 0);
        EnableClick();
    }

    private IEnumerator DoHide()
    {
        if (anim.Exists() && panel.ActiveInHierarchy)
        {
            anim.Play("Hide", -1, 0);
            // Also ends when the animator is destroyed or inactive, as it would then not reach
            // Exit and the panel would stay open.
            while (anim.Exists() && anim.GameObject.ActiveInHierarchy && anim.StateOn().Name != "Exit")
                yield return null;
        }
        panel.SetActive(false);
    }
}
