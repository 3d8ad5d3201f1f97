/// <summary>
/// The button by which the player would leave a screen. The back button presses it, so that whatever it notes, answers or starts happens for
/// both.
/// </summary>
public static class WayOff
{
    private static readonly string[] Names = ["close", "exit", "collect"];

    /// <summary>A screen that shows no such button goes without. One that came up under a dialog leaves the press to that.</summary>
    public static void Take(GameObject? panel, Action withoutButton)
    {
        if (panel.Exists() && UIEventModalStack.Inst.OrNull()?.IsHeldByDialog(panel.Transform) == true)
            Take(withoutButton);
        else if (Of(panel) is { } button)
            button.Press();
        else
            withoutButton();
    }

    /// <summary>For a screen below all dialogs, with a way out of its own. A dialog that is open then has come before it, and goes first.</summary>
    public static void Take(Action wayOut)
    {
        if (UIEventModalStack.Inst.OrNull()?.TopDialog is { } dialog)
            dialog.HideDialog();
        else
            wayOut();
    }

    /// <summary>The one nearest to the frame of the screen: panels and screens within it have their own.</summary>
    public static Jorn.V1_1.BetterButton? Of(GameObject? panel, bool includeHidden = false)
    {
        if (!panel.Exists())
            return null;
        var screen = ScreenOf(panel.Transform);
        return panel.GetComponentsInChildren<Jorn.V1_1.BetterButton>(includeHidden)
            .Where(button => Names.Contains(NameOf(button)) && button.onClicked.calls.Length > 0 && ScreenOf(button.Transform) == screen)
            .MinBy(static button => DepthOf(button.Transform));
    }

    /// <summary>Some stand in a group of their own, which bears the name.</summary>
    private static string NameOf(Jorn.V1_1.BetterButton button) => button.Name == "button" ? button.Transform.Parent?.Name ?? "" : button.Name;

    private static UIBaseController? ScreenOf(Transform place) => place.GameObject.GetComponentInParent<UIBaseController>(true);

    private static int DepthOf(Transform? place) => place == null ? 0 : 1 + DepthOf(place.Parent);
}
