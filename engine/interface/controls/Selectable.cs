namespace Engine;

public enum SelectionState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}

/// <summary>How a control shows its state.</summary>
public enum Transition
{
    None,
    Colors,
    Sprites,

    /// <summary>Plays the state of that name on the animator beside it; "Released" when the finger lifts.</summary>
    Animation,
}

/// <summary>Something that the player can press. It keeps track of the pointer and shows its state.</summary>
public class Selectable
    : Component, IPointerDownHandler, IPointerUpHandler, IPointerEnterHandler, IPointerExitHandler, ISelectHandler, IDeselectHandler
{
    private SelectionState shown;

    [Stored("interactable")]
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!value && EventSystem.Current is { } system && GameObject != null && system.Selected == GameObject)
                system.SetSelected(null);
            RefreshState();
        }
    } = true;

    [Stored("transition")]
    public Transition Transition { get; set; } = Transition.Colors;

    /// <summary>The graphic that colours and pictures change; the control's own unless another is named.</summary>
    [Stored("target")]
    public Graphic? TargetGraphic { get => field.OrNull() ?? (GameObject == null ? null : GetComponent<Graphic>()); set; }

    [Stored("highlightedColor")]
    public Color HighlightedColor { get; set; } = new(0.96f, 0.96f, 0.96f);

    [Stored("pressedColor")]
    public Color PressedColor { get; set; } = new(0.78f, 0.78f, 0.78f);

    [Stored("selectedColor")]
    public Color SelectedColor { get; set; } = Color.white;

    [Stored("disabledColor")]
    public Color DisabledColor { get; set; } = new(0.9f, 0.9f, 0.9f);

    /// <summary>Loses its colour while it cannot be used.</summary>
    [Stored("greys")]
    public bool TurnsGrey { get; set; } = true;

    [Stored("fadeTime")]
    public float FadeTime { get; set; } = 0.1f;

    [Stored("highlightedSprite")]
    public Sprite? HighlightedSprite { get; set; }

    [Stored("pressedSprite")]
    public Sprite? PressedSprite { get; set; }

    [Stored("disabledSprite")]
    public Sprite? DisabledSprite { get; set; }

    public bool IsPointerInside { get; private set; }

    public bool IsPointerDown { get; private set; }

    public bool HasSelection { get; private set; }

    /// <summary>The pointer is held and still over the control.</summary>
    protected bool IsPressed => IsPointerInside && IsPointerDown;

    protected SelectionState CurrentState => !IsInteractable() ? SelectionState.Disabled
        : IsPressed ? SelectionState.Pressed
        : HasSelection ? SelectionState.Selected
        : IsPointerInside ? SelectionState.Highlighted
        : SelectionState.Normal;

    /// <summary>Its own switch and that of all groups around it.</summary>
    public virtual bool IsInteractable() => Interactable && CanvasGroup.AllowsInput(Transform);

    public void Select() => EventSystem.Current?.SetSelected(GameObject);

    /// <summary>Shows the current state, where it isn't shown yet.</summary>
    public void RefreshState()
    {
        if (GameObject != null && IsActiveAndEnabled && shown != CurrentState)
            DoStateTransition(CurrentState, false);
    }

    public virtual void OnPointerDown(PointerEvent data)
    {
        if (data.Button != PointerButton.Left)
            return;
        if (IsInteractable())
            EventSystem.Current?.SetSelected(GameObject, data);
        IsPointerDown = true;
        RefreshState();
    }

    public virtual void OnPointerUp(PointerEvent data)
    {
        if (data.Button != PointerButton.Left)
            return;
        IsPointerDown = false;
        RefreshState();
    }

    public virtual void OnPointerEnter(PointerEvent data)
    {
        IsPointerInside = true;
        RefreshState();
    }

    public virtual void OnPointerExit(PointerEvent data)
    {
        IsPointerInside = false;
        RefreshState();
    }

    public virtual void OnSelect(InterfaceEvent data)
    {
        HasSelection = true;
        RefreshState();
    }

    public virtual void OnDeselect(InterfaceEvent data)
    {
        HasSelection = false;
        RefreshState();
    }

    protected virtual void DoStateTransition(SelectionState state, bool instant)
    {
        var before = shown;
        shown = state;
        var hasChanged = before == SelectionState.Disabled != (state == SelectionState.Disabled);
        if (hasChanged && TurnsGrey && Transition is Transition.Colors or Transition.Animation)
            Grey(state == SelectionState.Disabled);
        switch (Transition)
        {
            case Transition.Colors:
                TargetGraphic?.FadeTint(ColorOf(state), instant ? 0 : FadeTime);
                break;
            case Transition.Sprites when TargetGraphic is Image image:
                image.OverrideSprite = SpriteOf(state);
                break;
            case Transition.Animation when GetComponent<Animator>() is { } animator:
                var isReleased = before == SelectionState.Pressed && state != SelectionState.Disabled;
                animator.Play(isReleased ? "Released" : state.ToString(), -1, 0);
                break;
        }
    }

    protected internal override void OnEnabled()
    {
        HasSelection = EventSystem.Current?.Selected == GameObject;
        IsPointerDown = false;
        if (CurrentState != SelectionState.Normal || shown != SelectionState.Normal)
            DoStateTransition(CurrentState, true);
    }

    protected internal override void OnDisabled()
    {
        IsPointerInside = IsPointerDown = HasSelection = false;
        if (shown != SelectionState.Normal)
            DoStateTransition(SelectionState.Normal, true);
    }

    protected internal override void OnParentChanged() => RefreshState();

    /// <summary>All that is on a control loses its colour with it, unless it belongs to another control.</summary>
    private void Grey(bool isGreyed)
    {
        foreach (var graphic in GetComponentsInChildren<Graphic>(true))
            if (graphic.GetComponentInParent<Selectable>(true) == this)
                graphic.IsGreyed = isGreyed;
    }

    private Color ColorOf(SelectionState state) => state switch
    {
        SelectionState.Highlighted => HighlightedColor,
        SelectionState.Pressed => PressedColor,
        SelectionState.Selected => SelectedColor,
        SelectionState.Disabled => DisabledColor,
        _ => Color.white,
    };

    private Sprite? SpriteOf(SelectionState state) => state switch
    {
        SelectionState.Highlighted or SelectionState.Selected => HighlightedSprite,
        SelectionState.Pressed => PressedSprite,
        SelectionState.Disabled => DisabledSprite,
        _ => null,
    };
}
