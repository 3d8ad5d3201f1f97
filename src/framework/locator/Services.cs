/// <summary>Short for what is asked of the <see cref="Locator"/> most often.</summary>
public static class Services
{
    /// <exception cref="ServiceNotAvailableException">Nothing is registered for the type.</exception>
    public static T Of<T>() where T : class => Locator.Inst.GetRequiredService<T>();

    /// <summary>An object whose class has one public constructor: what isn't given are services.</summary>
    public static T Make<T>(params IEnumerable<object?> given) where T : class =>
        (T)ServiceArgument.Construct(typeof(T), Locator.Inst, [.. given.OfType<object>().Select(ServiceArgument.Of)]);
}
