using System.Collections;
using Jorn.V1_0;

/// <summary>The card as an object of the scene: its creation and end, whether it is seen, and whether a touch hits it.</summary>
public partial class Card
{
    public bool IsBonusCard() => bonusCard;

    public bool IsAboutToBeCleared() => isAboutToBeCleared;

    public void SetHazardClearedToTrue() => hazardCleared = true;

    public bool MiniMokuCardHasAlreadyBeenCleared() => miniMokuCardCleared;

    public void SetMiniMokuCardCleared() => miniMokuCardCleared = true;

    public Vector3 GetPosition() => Transform.Position;

    public void SetVisible(bool show)
    {
        // Its animations wake the object by themselves.
        if (visible == show && GameObject.ActiveSelf == show)
            return;
        visible = show;
        GameObject.SetActive(show);
    }

    public void Invis(Dispatcher sender)
    {
        if (cardType != CardType.Wild)
            SetVisible(false);
    }

    public bool DidTouchHitCard(TouchRef touch)
    {
        if (euInput.Inst is { } router && router.Exists() && router.IsModalCanvasActive() || !GameObject.ActiveInHierarchy)
            return false;
        var at = root.InverseTransformPoint(touch.GetWorldPos(root.Position));
        return MathF.Abs(at.x) <= cardWidthFromCenter && MathF.Abs(at.y) <= cardHeightFromCenter;
    }

    /// <summary>For so many seconds, and at least one step of the scheduler, the card counts as going.</summary>
    public void SetCardAboutToBeCleared(float clearTime)
    {
        UpdateMgr.Inst.StartSequence(Count());

        IEnumerator Count()
        {
            yield return new RunAfterCurrentCoroutine(_ => isAboutToBeCleared = false);
            isAboutToBeCleared = true;
            yield return clearTime;
            yield return null;
        }
    }

    protected override void OnCreated()
    {
        SetUpObject();
        Locator.Inst.BuildAndAddDependency<ISeasonalEventConfig>(OnSeasonalEventConfig);
        cardGlobals = LorvaneGlobals.Inst?.cardGlobals;
        if (backIconRenderer.Exists())
            _backIconRendererDefaultScale = backIconRenderer.Transform.LocalScale;
    }

    /// <summary>Animations rest while a card is hidden; it comes back with the side up that it had.</summary>
    protected override void OnEnabled()
    {
        if (!visible)
        {
            // An animation has woken it, which is no reason to show it.
            GameObject.SetActive(false);
            return;
        }
        if (!cardMovementGO.Exists())
            return;
        var movement = cardMovementGO.Transform;
        (movement.LocalPosition, movement.LocalScale) = (Vector3.zero, Vector3.one);
        movement.LocalEulerAngles = new Vector3(0, faceUp ? 0 : 180, 0);
    }

    protected override void OnFirstStep()
    {
        if (autoInitialize)
            Init();
    }

    protected override void OnDisabled()
    {
        if (animPlayer.Exists() && animPlayer.isPlaying)
            animPlayer.Action("Abort");
    }

    protected override void OnDestroyed()
    {
        Destroy(numberMat);
        Destroy(suitMat);
        Locator.Inst.RemoveDependency<ISeasonalEventConfig>(OnSeasonalEventConfig);
    }

    private void SetUpObject()
    {
        root = Transform;
        animPlayer = GameObject.GetComponentInChildren<Anim2dPlayer>(true);
        cardsCoveredByThisCard = new(64);
        cardsCoveringThisCard = new(64);
    }

    private void OnSeasonalEventConfig(ISeasonalEventConfig service, bool isAdded) => eventCfg = isAdded ? service : null;
}
