namespace Jorn.V1_1;

/// <summary>A text field with a menu for cut, copy and paste under the right mouse button.</summary>
public class BetterTmpInputField : InputField
{
    private const string MenuTemplate = "InputFieldContextMenu";

    private InputFieldContextMenu? contextMenu;

    public bool hasSelection => CaretPosition != SelectionAnchor;

    public bool CanCopyOrCut => hasSelection && !HidesLetters;

    public bool CanPaste => Clipboard.Length > 0;

    public bool CanSelectAll => !IsAllTextSelected();

    public bool IsAllTextSelected() =>
        Math.Min(CaretPosition, SelectionAnchor) == 0 && Math.Max(CaretPosition, SelectionAnchor) == Text.Length;

    /// <summary>With keys of their own, players need none on the glass.</summary>
    public virtual void ApplyPreActivationFixes() => HidesScreenKeyboard = DeviceInfo.HasHardwareKeyboard;

    public override void OnSelect(InterfaceEvent data)
    {
        ApplyPreActivationFixes();
        base.OnSelect(data);
    }

    /// <summary>The right button moves the caret, unless something is selected that the menu is meant for.</summary>
    public override void OnPointerDown(PointerEvent data)
    {
        var movesCaret = data.Button == PointerButton.Right && !hasSelection;
        if (movesCaret)
            data.Button = PointerButton.Left;
        try
        {
            base.OnPointerDown(data);
            if (movesCaret)
                base.OnPointerUp(data);
        }
        finally
        {
            if (movesCaret)
                data.Button = PointerButton.Right;
        }
    }

    public override void OnPointerClick(PointerEvent data)
    {
        ApplyPreActivationFixes();
        if (data.Button == PointerButton.Right && !contextMenu.Exists())
            CreateContextMenu(data.Position);
        else
            CloseContextMenu();
        base.OnPointerClick(data);
    }

    public override void OnDeselect(InterfaceEvent data)
    {
        if (contextMenu.Exists() && IsMouseInsideContextMenu(data))
            return;
        DestroyContextMenu();
        base.OnDeselect(data);
    }

    public void CreateContextMenu(Vector2 position)
    {
        if (!CanCopyOrCut && !CanPaste && !CanSelectAll)
            return;
        if (Resources.Find<GameObject>(MenuTemplate)?.GetComponent<InputFieldContextMenu>() is { } template)
            contextMenu = InitMenu(template, position);
    }

    /// <summary>The field goes on with its edit.</summary>
    public void CloseContextMenu()
    {
        if (DestroyContextMenu())
            Select();
    }

    public InputFieldContextMenu InitMenu(InputFieldContextMenu template, Vector2 position)
    {
        var menu = Instantiate(template);
        // It unfolds towards the middle of the window, so it never leaves it.
        menu.canvas!.Pivot = new Vector2(position.x > Screen.Width / 2f ? 1 : 0, position.y > Screen.Height / 2f ? 1 : 0);
        menu.canvas.Position = new Vector3(position.x, position.y, 0);
        InitContextMenuButton(menu.cut!, CanCopyOrCut, PerformCut);
        InitContextMenuButton(menu.copy!, CanCopyOrCut, PerformCopy);
        InitContextMenuButton(menu.paste!, CanPaste, PerformPaste);
        InitContextMenuButton(menu.selectAll!, CanSelectAll, PerformSelectAll);
        return menu;
    }

    public void InitContextMenuButton(Button button, bool active, Action action)
    {
        button.GameObject.SetActive(active);
        if (!active)
            return;
        button.Clicked += action;
        button.Clicked += CloseContextMenu;
    }

    public bool IsMouseInsideContextMenu(InterfaceEvent data) =>
        data is PointerEvent pointer && ScreenSpace.Contains(contextMenu!.canvas!, pointer.Position, pointer.PressCamera);

    public void PerformCopy() => Clipboard = GetSelectedString();

    public void PerformCut()
    {
        PerformCopy();
        Delete();
        SendOnValueChangedAndUpdateLabel();
    }

    public void PerformPaste()
    {
        Append(Clipboard);
        SendOnValueChangedAndUpdateLabel();
    }

    public void PerformSelectAll() => SelectAll();

    /// <summary>A press that is let go beside its entry leaves the menu open, and the field goes on with its edit.</summary>
    protected override void OnStep()
    {
        if (contextMenu.Exists() && !Input.AnyHeld)
            Select();
    }

    protected override void OnDisabled()
    {
        DestroyContextMenu();
        base.OnDisabled();
    }

    private bool DestroyContextMenu()
    {
        var wasOpen = contextMenu.Exists();
        if (wasOpen)
            Destroy(contextMenu!.GameObject);
        contextMenu = null;
        return wasOpen;
    }
}
