public static class OverlayExtensions
{
    /// <summary>Switches the two objects above an overlay. Whether the overlay itself shows depends on the side that its card turns up.</summary>
    public static void ShowHolders(this GameObject? overlay, bool show)
    {
        if (!overlay.Exists())
            return;
        var holder = overlay.Transform.Parent;
        holder?.GameObject.SetActive(show);
        holder?.Parent?.GameObject.SetActive(show);
    }
}
