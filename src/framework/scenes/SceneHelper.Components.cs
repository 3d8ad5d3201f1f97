public static partial class SceneHelper
{
    /// <summary>The nearest one upwards, beginning with the object itself.</summary>
    public static T? SearchUpwardsFor<T>(Transform? t) where T : class =>
        t.Exists() ? t.GameObject.GetComponentInParent<T>(true) : null;

    /// <summary>Climbs no further than to <paramref name="stop"/>, which is looked at last.</summary>
    public static T? SearchUpwardsFor<T>(Transform? t, Transform? stop) where T : class
    {
        // A stop that is null or not among the ancestors is never met, and the climb then goes on
        // to the top of the hierarchy.
        for (var at = t.OrNull(); at != null; at = at == stop ? null : at.Parent)
            if (at.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Goes all the way up, and each later find replaces the one before. If both a button and its
    /// root have a T, the root's is returned; levels without one keep what was found below.
    /// </summary>
    public static T? SearchUpwardsForHighest<T>(Transform? t) where T : class
    {
        T? highest = null;
        for (var at = t.OrNull(); at != null; at = at.Parent)
            highest = at.GetComponent<T>() ?? highest;
        return highest;
    }

    public static T? Find<T>() where T : class => SceneManager.FindComponent<T>();

    /// <summary>
    /// No flag is passed here, so the engine's default decides about inactive children; the
    /// IncludingDisabled variant asks for them expressly.
    /// </summary>
    public static T? FastGetComponentInChildren<T>(GameObject? go) where T : class => go.Exists() ? go.GetComponentInChildren<T>() : null;

    public static T? FastGetComponentInChildren<T>(Component? c) where T : class => FastGetComponentInChildren<T>(ObjectOf(c));

    public static T? GetComponentInChildrenIncludingDisabled<T>(GameObject? go) where T : class =>
        go.Exists() ? go.GetComponentInChildren<T>(true) : null;

    public static T? GetComponentInChildrenIncludingDisabled<T>(Component? c) where T : class =>
        GetComponentInChildrenIncludingDisabled<T>(ObjectOf(c));

    /// <summary>
    /// An object that doesn't exist gives an empty array, so the result can be looped over without
    /// a check.
    /// </summary>
    public static T[] GetComponentsInChildrenIncludingEditorPrefabs<T>(GameObject? go, bool includingDisabled = false) where T : class =>
        go.Exists() ? go.GetComponentsInChildren<T>(includingDisabled) : [];

    /// <summary>
    /// Nothing can be added to an object that doesn't exist, so the answer is null then and callers
    /// have to check it.
    /// </summary>
    public static T? GetOrAddComponent<T>(GameObject? go) where T : Component, new() => go.Exists() ? go.GetOrAddComponent<T>() : null;
}
