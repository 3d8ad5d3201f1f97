namespace Engine;

public enum ContentType
{
    Standard,
    Integer,
    Decimal,
    Alphanumeric,

    /// <summary>Letters, one space at a time, hyphens and apostrophes.</summary>
    Name,
    Email,

    /// <summary>Any text, shown as dots.</summary>
    Password,

    /// <summary>Digits, shown as dots.</summary>
    Pin,
}

public enum LineMode
{
    Single,

    /// <summary>Wraps, and ends on Enter.</summary>
    Wrapped,

    /// <summary>Enter begins a new line.</summary>
    Multiple,
}

/// <summary>What ended an edit.</summary>
public enum EditEnd
{
    Enter,

    /// <summary>The text is as it was before the edit.</summary>
    Escape,
    FocusLost,
}

/// <summary>
/// One or more lines that the player can edit. While it has the focus it takes the keys for itself: Escape ends the edit and nobody else
/// hears of it.
/// </summary>
public partial class InputField : Selectable, IPointerClickHandler, IDragPrepareHandler, IDragHandler, ISubmitHandler, ISelectedStepHandler
{
    /// <summary>Takes no room; gives the caret a place after the last letter.</summary>
    private const char End = '\u200B';
    private const char Dot = '•';

    private string textBefore = "";

    [Stored("text")]
    public string Text
    {
        get;
        set
        {
            // The limits of a field that is still being filled in may not be known yet.
            value = WasCreated ? Cut(value ?? "") : value ?? "";
            if (field == value)
                return;
            field = value;
            caret = Math.Min(caret, value.Length);
            anchor = Math.Min(anchor, value.Length);
            if (!WasCreated)
                return;
            UpdateLabel();
            ValueChanged?.Invoke(value);
        }
    } = "";

    [Stored("label")]
    public Label? TextLabel { get; set; }

    /// <summary>Shows while there is no text.</summary>
    [Stored("placeholder")]
    public Graphic? Placeholder { get; set; }

    /// <summary>0 stands for no limit.</summary>
    [Stored("limit")]
    public int CharacterLimit { get; set; }

    /// <summary>0 stands for no limit.</summary>
    [Stored("lineLimit")]
    public int LineLimit { get; set; }

    [Stored("content")]
    public ContentType ContentType { get; set; }

    [Stored("lines")]
    public LineMode LineMode { get; set; }

    [Stored("readOnly")]
    public bool ReadOnly { get; set; }

    [Stored("selectAll")]
    public bool SelectsAllOnFocus { get; set; }

    [Stored("selectionColor")]
    public Color SelectionColor { get; set; } = new(0.3f, 0.6f, 1, 0.4f);

    /// <summary>Phones only: the keys on the glass stay away.</summary>
    public bool HidesScreenKeyboard { get; set; }

    /// <summary>Says what becomes of a typed character: text, place, character; 0 refuses it. It is asked after the content type.</summary>
    public Func<string, int, char, char>? Validation { get; set; }

    /// <summary>The player is editing.</summary>
    public bool IsFocused { get; private set; }

    public event Action<string>? ValueChanged;

    /// <summary>The edit begins.</summary>
    public event Action<string>? Focused;

    /// <summary>Enter ended the edit; heard before <see cref="EditEnded"/>.</summary>
    public event Action<string>? Submitted;

    public event Action<string, EditEnd>? EditEnded;

    public void SetTextWithoutNotice(string text)
    {
        var listeners = ValueChanged;
        ValueChanged = null;
        Text = text;
        ValueChanged = listeners;
    }

    /// <summary>For what the game hears late: who types already isn't interrupted.</summary>
    public void SetTextUnlessFocused(string text)
    {
        if (!IsFocused)
            SetTextWithoutNotice(text);
    }

    /// <summary>Begins an edit.</summary>
    public void Activate()
    {
        if (IsFocused || !IsActiveAndEnabled || !IsInteractable())
            return;
        IsFocused = true;
        textBefore = Text;
        Select();
        if (SelectsAllOnFocus)
            SelectAll();
        else
            CaretPosition = Text.Length;
        Focused?.Invoke(Text);
    }

    public void Deactivate(EditEnd reason = EditEnd.FocusLost)
    {
        if (!IsFocused)
            return;
        IsFocused = false;
        anchor = caret;
        if (reason == EditEnd.Escape)
            Text = textBefore;
        UpdateLabel();
        if (EventSystem.Current is { } system && system.Selected == GameObject)
            system.SetSelected(null);
        if (reason == EditEnd.Enter)
            Submitted?.Invoke(Text);
        EditEnded?.Invoke(Text, reason);
    }

    public virtual void OnPointerClick(PointerEvent data)
    {
        if (data.Button == PointerButton.Left)
            Activate();
    }

    public override void OnPointerDown(PointerEvent data)
    {
        var wasFocused = IsFocused;
        base.OnPointerDown(data);
        if (data.Button != PointerButton.Left || !IsInteractable())
            return;
        Activate();
        if (!wasFocused && SelectsAllOnFocus)
            return;
        caret = IndexAt(data);
        if (!Input.KeyHeld(Key.Shift))
            anchor = caret;
        if (data.ClickCount > 1 && data.Pressed == GameObject)
            SelectWord();
        UpdateLabel();
    }

    public virtual void OnDragPrepare(PointerEvent data)
    {
    }

    public virtual void OnDrag(PointerEvent data)
    {
        if (!IsFocused || data.Button != PointerButton.Left)
            return;
        caret = IndexAt(data);
        UpdateLabel();
    }

    /// <summary>Enter on a selected field that is not being edited begins an edit.</summary>
    public virtual void OnSubmit(InterfaceEvent data) => Activate();

    public override void OnDeselect(InterfaceEvent data)
    {
        base.OnDeselect(data);
        Deactivate();
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        UpdateLabel();
    }

    protected internal override void OnDisabled()
    {
        Deactivate();
        base.OnDisabled();
    }
}
