using System.Collections;

/// <summary>Counts an amount up or down to its new value.</summary>
internal static class CountingText
{
    public static IEnumerator Run(Action<int> write, int from, int to, float seconds, float speed)
    {
        for (var time = 0f; time < seconds; time += Clock.Delta * speed)
        {
            write((int)(from + (to - from) * MathUtil.Clamp01(time)));
            yield return null;
        }
        write(to);
    }
}
