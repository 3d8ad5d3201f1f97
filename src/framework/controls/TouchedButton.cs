/// <summary>The button under the pointer, if it is the topmost thing there.</summary>
public static class TouchedButton
{
    private static readonly List<RaycastResult> hits = [];

    public static BetterButton? Find()
    {
        hits.Clear();
        EventSystem.Current?.RaycastAll(new PointerEvent { Position = Input.PointerPosition }, hits);
        return hits.Count > 0 ? hits[0].GameObject.OrNull()?.GetComponentInParent<BetterButton>() : null;
    }
}
