/// <summary>The buttons under the pointer.</summary>
public static class TouchedButton
{
    private static readonly List<RaycastResult> hits = [];

    /// <summary>Only if it is the topmost thing there.</summary>
    public static BetterButton? Find() => FindAll().FirstOrDefault();

    /// <summary>From above; null for what is no button.</summary>
    public static IEnumerable<BetterButton?> FindAll()
    {
        hits.Clear();
        EventSystem.Current?.RaycastAll(new PointerEvent { Position = Input.PointerPosition }, hits);
        return hits.Select(static hit => hit.GameObject.OrNull()?.GetComponentInParent<BetterButton>());
    }
}
