using System.Collections.Concurrent;

namespace Brontal.RuleEngine;

/// <summary>What follows when a predicate holds for an event. The link wins.</summary>
public sealed record PredicateCallback(string? DeepLink, Action<IReadOnlyDictionary<string, object?>>? Action);

/// <summary>Predicates that are asked again for each event of the game.</summary>
public sealed class ReactivePredicates(IPredicateApi predicates, IBackgroundWork work, CoreApi core)
{
    private readonly ConcurrentDictionary<string, PredicateCallback> callbacks = new();

    public void Add(string predicate, PredicateCallback callback) => callbacks[predicate] = callback;

    /// <summary>From any thread; what follows happens on the main thread.</summary>
    public void EvalAllPredicates(IReadOnlyDictionary<string, object?> eventMetaData)
    {
        foreach (var (predicate, callback) in callbacks)
            if (predicates.Eval(predicate))
                Follow(callback, eventMetaData);
    }

    private void Follow(PredicateCallback callback, IReadOnlyDictionary<string, object?> eventMetaData)
    {
        if (callback.DeepLink != null)
            work.ExecuteInMainThread(() => core.HandleNativeOpenUrl(callback.DeepLink));
        else if (callback.Action != null)
            work.ExecuteInMainThread(() => callback.Action(eventMetaData));
    }
}
