internal static class ViewPlacing
{
    /// <summary>Where its parent is, and as large as it was made.</summary>
    public static T Place<T>(this T view) where T : Component
    {
        (view.Transform.LocalPosition, view.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        return view;
    }
}
