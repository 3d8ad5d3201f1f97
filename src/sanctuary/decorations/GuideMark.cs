/// <summary>Marks what the guide speaks about: he leaves it bright, and a finger taps on it.</summary>
internal static class GuideMark
{
    /// <param name="beyond">How far it reaches over the upper right corner of what it marks.</param>
    public static GameObject Create(string name, Transform parent, Vector2 beyond = default)
    {
        var mark = new GameObject(name, typeof(RectTransform)) { Tag = "HighlightTag" };
        var place = mark.RectTransform;
        place.SetParent(parent, false);
        (place.LocalPosition, place.LocalScale) = (Vector3.zero, Vector3.one);
        (place.AnchorMin, place.AnchorMax, place.OffsetMin, place.OffsetMax) = (Vector2.zero, Vector2.one, Vector2.zero, beyond);
        return mark;
    }

    public static FtueFingerTapManager? Point(FtueFingerTapManager? template, Transform? parent, string location)
    {
        if (!template.Exists())
            return null;
        var finger = EngineObject.Instantiate(template, parent);
        (finger.Transform.LocalPosition, finger.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        finger.locationContext = location;
        finger.GameObject.SetActive(true);
        return finger;
    }

    public static void Remove(ref GameObject? mark, ref FtueFingerTapManager? finger)
    {
        EngineObject.Destroy(mark);
        EngineObject.Destroy(finger.OrNull()?.GameObject);
        (mark, finger) = (null, null);
    }
}
