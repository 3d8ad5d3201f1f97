namespace Brontal.RuleEngine;

/// <summary>Knows the values that predicates name after a colon.</summary>
public interface INamespaceProcessor
{
    object? Process(string key);
}

/// <summary>What the game tells of its player, if it tells anything.</summary>
public interface IAttributesProvider
{
    object? Get(string key);
}

public sealed class UserNamespaceProcessor(AtomicReference<IAttributesProvider> provider) : INamespaceProcessor
{
    public object? Process(string key) => provider.Get()?.Get(key);
}

public sealed class DeviceNamespaceProcessor(DeviceAttributesProvider provider) : INamespaceProcessor
{
    public object? Process(string key) => provider.Get(DeviceAttributesProvider.Prefix + key);
}
