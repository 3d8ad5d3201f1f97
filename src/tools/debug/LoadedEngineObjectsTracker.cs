/*
 * Answers the sampling interface without measuring anything: beginning and clearing do nothing,
 * ending reports false and a query gives null. No call depends on an earlier one, so callers may
 * use any names in any order, but they must cope with the null.
 */
using System.Diagnostics;

namespace Jorn.V1_1;

/// <summary>Records which loads made which objects. Nobody needs to register it.</summary>
public interface ILoadedEngineObjectsTracker
{
    bool Enabled { get; set; }

    void BeginSample(string name, bool allowOverlap = false);

    bool EndSample(string name);

    void ClearSample(string name);

    IObjectsDelta? QuerySample(string name);

    IReadOnlyDictionary<string, LoadedEngineObjectsTracker.ProfilingSample> GetRawSamplesLookup();

    double OverheadTimeInSeconds { get; }

    bool IsAnotherSampleActive(out string? anotherSampleName, string? exceptName = null);
}

/// <summary>What came with a load. Sizes are in bytes.</summary>
public interface IObjectsDelta
{
    int Count { get; }

    int DynamicCount { get; }

    long Size { get; }

    long DynamicSize { get; }

    int Depth { get; }
}

/// <summary>Takes no samples: whoever asks hears that nothing was measured.</summary>
public sealed class LoadedEngineObjectsTracker : ILoadedEngineObjectsTracker
{
    /// <summary>
    /// Nothing here adds to it, and GetRawSamplesLookup hands out this same instance, so callers
    /// get an empty lookup rather than null.
    /// </summary>
    private readonly Dictionary<string, ProfilingSample> allSamples = [];

    /// <summary>
    /// Only remembers what was set: no method reads it, so true starts no sampling.
    /// </summary>
    public bool Enabled { get; set; }

    public double OverheadTimeInSeconds => 0;

    public void BeginSample(string name, bool allowOverlap = false)
    {
    }

    public bool EndSample(string name) => false;

    public void ClearSample(string name)
    {
    }

    public IObjectsDelta? QuerySample(string name) => null;

    public IReadOnlyDictionary<string, ProfilingSample> GetRawSamplesLookup() => allSamples;

    /// <summary>
    /// With no samples there is no other one to name, so exceptName makes no difference.
    /// </summary>
    public bool IsAnotherSampleActive(out string? anotherSampleName, string? exceptName = null)
    {
        anotherSampleName = null;
        return false;
    }

    /// <summary>
    /// A new one starts with an empty name, zero totals and a stopwatch that isn't running.
    /// </summary>
    public sealed class ProfilingSample
    {
        public string name = "";
        public readonly ObjectsDelta totalDiff = new();
        public readonly Stopwatch stopwatch = new();
    }

    /// <summary>
    /// The setters let a sample's totals change in place, as totalDiff itself is readonly; through
    /// IObjectsDelta the same numbers can only be read.
    /// </summary>
    public sealed class ObjectsDelta : IObjectsDelta
    {
        public int Count { get; set; }

        public int DynamicCount { get; set; }

        public long Size { get; set; }

        public long DynamicSize { get; set; }

        public int Depth { get; set; }
    }
}
