namespace LorvaneEvents;

public interface IEventDefinitionFactory
{
    T CreateEventDefinition<T>() where T : GeneratedAnalyticEventBase, new();

    /// <summary>None for values that no event takes.</summary>
    GeneratedAnalyticEventBase? GetEventDefinitionForParamType(Type eventParamType);
}

/// <summary>Makes each event once and finds it again by the type of its values.</summary>
public sealed class DefaultEventDefinitionFactory(AnalyticsMappingArgs mappingArgs) : IEventDefinitionFactory
{
    private readonly Dictionary<Type, GeneratedAnalyticEventBase> _paramTypeToDefinitionLookup = [];

    public AnalyticsMappingArgs MappingArgs { get; } = mappingArgs;

    public T CreateEventDefinition<T>() where T : GeneratedAnalyticEventBase, new()
    {
        var definition = new T();
        definition.SetAnalyticsMappingArgs(MappingArgs);
        _paramTypeToDefinitionLookup.Add(definition.GetEventParamsType(), definition);
        return definition;
    }

    public GeneratedAnalyticEventBase? GetEventDefinitionForParamType(Type eventParamType) =>
        _paramTypeToDefinitionLookup.GetValueOrDefault(eventParamType);
}
