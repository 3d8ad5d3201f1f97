namespace Engine;

/// <summary>Switches on and off with each tap; in a group, switching one on switches the others off.</summary>
public class Toggle : Selectable, IPointerClickHandler, ISubmitHandler
{
    /// <summary>Shows only while the toggle is on.</summary>
    [Stored("mark")]
    public Graphic? Mark { get; set; }

    [Stored("group")]
    public ToggleGroup? Group { get; set; }

    [Stored("on")]
    public bool IsOn
    {
        get;
        set
        {
            if (field == value || !value && Group.Exists() && !Group.MaySwitchOff(this))
                return;
            field = value;
            if (GameObject == null || !WasCreated)
                return;
            ShowMark();
            if (value && Group.Exists())
                Group.SwitchOffOthers(this);
            ValueChanged?.Invoke(value);
        }
    }

    public event Action<bool>? ValueChanged;

    public virtual void OnPointerClick(PointerEvent data)
    {
        if (data.Button == PointerButton.Left)
            Switch();
    }

    public virtual void OnSubmit(InterfaceEvent data) => Switch();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Group.OrNull()?.Members.Add(this);
        ShowMark();
    }

    protected internal override void OnDisabled()
    {
        Group?.Members.Remove(this);
        base.OnDisabled();
    }

    private void Switch()
    {
        if (IsActiveAndEnabled && IsInteractable())
            IsOn = !IsOn;
    }

    private void ShowMark()
    {
        if (Mark.Exists())
            Mark.FadeTint(Color.white.WithAlpha(IsOn ? 1 : 0), 0);
    }
}

/// <summary>Lets one of its toggles be on.</summary>
public class ToggleGroup : Component
{
    private bool isSwitching;

    /// <summary>The last one may be switched off as well.</summary>
    [Stored("allowSwitchOff")]
    public bool AllowSwitchOff { get; set; }

    internal List<Toggle> Members { get; } = [];

    internal bool MaySwitchOff(Toggle toggle) =>
        AllowSwitchOff || isSwitching || !Members.Contains(toggle) || Members.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOffOthers(Toggle chosen)
    {
        isSwitching = true;
        foreach (var other in Members.ToArray())
            if (other != chosen)
                other.IsOn = false;
        isSwitching = false;
    }
}
