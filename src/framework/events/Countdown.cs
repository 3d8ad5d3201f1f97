using System.Collections;

internal static class Countdown
{
    /// <summary>Destroys a component's object after so much scaled time, whether it is active or not.</summary>
    public static IEnumerator Run(Component component, float timeToLive, Action<float> tellElapsed)
    {
        for (var elapsed = 0f; elapsed < timeToLive; tellElapsed(elapsed))
        {
            yield return null;
            if (!component.Exists())
                yield break;
            elapsed += Clock.Delta;
        }
        EngineObject.Destroy(component.GameObject);
    }
}
