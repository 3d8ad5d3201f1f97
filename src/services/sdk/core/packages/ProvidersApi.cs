namespace Brontal;

/// <summary>A box whose holders all see when its value is replaced, from any thread.</summary>
public sealed class AtomicReference<T>(T? value) where T : class
{
    private volatile T? value = value;

    public T? Get() => value;

    public void Set(T? other) => value = other;
}

public static class ProvidersApi
{
    /// <summary>Shares a provider that other packages may replace later.</summary>
    public static AtomicReference<T> SetupProvider<T>(T? provider, bool replaces) where T : class
    {
        if (BrontalServiceFactory.GetServiceIfExists<AtomicReference<T>>() is not { } known)
            return BrontalServiceFactory.Register(new AtomicReference<T>(provider));
        if (replaces)
            known.Set(provider);
        return known;
    }
}
