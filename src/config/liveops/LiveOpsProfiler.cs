namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>Where a profiler can watch the work on the live configuration; none does now.</summary>
public interface ILiveOpsProfiler
{
    void BeginSample(string name);

    void EndSample();
}

public sealed class LiveOpsProfiler : ILiveOpsProfiler
{
    public void BeginSample(string name)
    {
    }

    public void EndSample()
    {
    }
}

internal static class LiveOpsProfilerExtensions
{
    /// <summary>A sample that ends with the block that holds it.</summary>
    public static Sample Watch(this ILiveOpsProfiler profiler, string name)
    {
        profiler.BeginSample(name);
        return new Sample(profiler);
    }

    public readonly struct Sample(ILiveOpsProfiler profiler) : IDisposable
    {
        public void Dispose() => profiler.EndSample();
    }
}
