namespace Engine;

/// <summary>Fades and colours everything below it and switches its touches and controls, together.</summary>
public sealed class CanvasGroup : Component, IPointerFilter
{
    [Stored("alpha")]
    public float Alpha { get; set; } = 1;

    /// <summary>Multiplies the colours of everything below it, as light does.</summary>
    [Stored("tint")]
    public Color Tint { get; set; } = Color.white;

    /// <summary>Controls below it answer to the player.</summary>
    [Stored("interactable")]
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            TellControls();
        }
    } = true;

    /// <summary>What lies below it takes touches; transparent groups never do.</summary>
    [Stored("blocksPointer")]
    public bool BlocksPointer { get; set; } = true;

    [Stored("ignoreParentGroups")]
    public bool IgnoreParentGroups { get; set; }

    internal CanvasGroup? Outer { get; set; }

    /// <summary>Its own colour and opacity times those of the groups around it.</summary>
    public Color TotalTint
    {
        get
        {
            var own = Tint with { a = Tint.a * Alpha };
            return IgnoreParentGroups || !Outer.Exists() ? own : own * Outer.TotalTint;
        }
    }

    /// <summary>Whether all groups around an object let its controls answer.</summary>
    public static bool AllowsInput(Transform at)
    {
        for (var place = at; place != null; place = place.Parent)
            foreach (var component in place.GameObject.Components)
                if (component is CanvasGroup { Enabled: true, IsDestroyed: false } group)
                {
                    if (!group.Interactable)
                        return false;
                    if (group.IgnoreParentGroups)
                        return true;
                }
        return true;
    }

    bool IPointerFilter.Lets(Vector2 pixel, Camera? camera) => BlocksPointer && Alpha > 0;

    protected internal override void OnEnabled() => Changed();

    protected internal override void OnDisabled() => Changed();

    private void Changed()
    {
        CanvasTree.MarkChanged(Transform);
        TellControls();
    }

    private void TellControls()
    {
        if (GameObject == null || !GameObject.ActiveInHierarchy)
            return;
        foreach (var control in GameObject.GetComponentsInChildren<Selectable>())
            control.RefreshState();
    }
}
