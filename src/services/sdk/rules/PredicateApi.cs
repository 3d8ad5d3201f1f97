using System.Collections.Concurrent;
using Brontal.Errors;

namespace Brontal.RuleEngine;

/// <summary>Answers predicates: conditions that come as text with the configuration, such as 'Device:Locale = "en_US" AND User:level >= 10'.</summary>
public interface IPredicateApi
{
    /// <summary>An empty predicate holds; one that cannot be answered doesn't. From any thread.</summary>
    bool Eval(string? predicate);

    /// <summary>Tells who knows the values of a namespace.</summary>
    void AddNamespaceProcessor(string key, INamespaceProcessor processor);
}

public sealed class PredicateApi(ErrorReporterApi errors) : IPredicateApi
{
    private readonly ConcurrentDictionary<string, INamespaceProcessor> namespaces = new();

    public void AddNamespaceProcessor(string key, INamespaceProcessor processor) => namespaces[key] = processor;

    public bool Eval(string? predicate)
    {
        if (string.IsNullOrWhiteSpace(predicate))
            return true;
        try
        {
            return new PredicateParser(predicate).Parse().Evaluate(key => namespaces.GetValueOrDefault(key)) is bool holds
                ? holds
                : throw new PredicateException("It is neither true nor false");
        }
        catch (Exception exception)
        {
            errors.ReportException(exception, $"[RULE-ENGINE] Error while eval predicate: {predicate}", new() { ["predicate"] = predicate });
            return false;
        }
    }
}
