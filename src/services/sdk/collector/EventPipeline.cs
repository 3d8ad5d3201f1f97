using Brontal.RuleEngine;

namespace Brontal.Analytics;

/// <summary>Shows each event of the game to predicates, beside its way to the collector. As shipped it is off, for no predicate asks for events.</summary>
public sealed class EventPipeline(AnalyticsConfig? config, IBackgroundWork work, ReactivePredicates predicates) : INamespaceProcessor
{
    private volatile Processed? current;

    /// <summary>Names lose their capitals and points, as predicates know neither.</summary>
    public void ProcessEvent(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        if (config is not { EventPipelineEnabled: true })
            return;
        var copy = parameters.ToArray();
        var time = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        work.ScheduleBackgroundWork(null, _ =>
        {
            current = new Processed(Standard(name), copy.ToDictionary(static entry => Standard(entry.Key), static entry => entry.Value));
            try
            {
                predicates.EvalAllPredicates(new Dictionary<string, object?>(current.Parameters) { ["event_name"] = current.Name, ["event_time"] = time });
            }
            finally
            {
                current = null;
            }
        });
    }

    /// <summary>"level_up" is whether that event is being shown, "level_up.score" its parameter, and nothing for other events.</summary>
    public object? Process(string key)
    {
        var shown = current ?? throw new InvalidOperationException("No event is being processed");
        return key.Split('.') switch
        {
            [var name] => name == shown.Name,
            [var name, var parameter] when name == shown.Name => shown.Parameters.TryGetValue(parameter, out var value)
                ? value
                : throw new KeyNotFoundException($"Could not find a value for the key '{key}' in either the ExternalParams or InternalParams dictionaries."),
            _ => null,
        };
    }

    private static string Standard(string name) => name.ToLowerInvariant().Replace('.', '_');

    private sealed record Processed(string Name, Dictionary<string, object?> Parameters);
}

public sealed class AnalyticsConfig : DataAsset
{
    public bool EventPipelineEnabled;

    public static AnalyticsConfig? GetConfig() => Resources.Find<AnalyticsConfig>($"Brontal/{nameof(AnalyticsConfig)}");
}
