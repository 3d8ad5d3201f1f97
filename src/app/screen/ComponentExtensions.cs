public static class ComponentExtensions
{
    public static bool IsDestroyed(this Component? monob) =>
        monob == null ? throw new NullReferenceException("the component is null when checking IsDestroyed") : !monob.Exists();

    /// <summary>Whether the player pressed something in this frame that is neither this object nor part of it.</summary>
    public static bool HasClickHappenedOutsideOfObject(this Component monob)
    {
        if (!Input.AnyDown)
            return false;
        if (!EventSystem.Current.Exists())
            return true;
        var hits = new List<RaycastResult>();
        EventSystem.Current.RaycastAll(new PointerEvent { Position = Input.PointerPosition }, hits);
        return hits is not [{ GameObject: { } first }, ..] || !first.Transform.IsChildOf(monob.Transform);
    }
}
