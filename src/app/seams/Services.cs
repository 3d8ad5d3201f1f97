/// <summary>Asks for services that may be missing.</summary>
public static class Services
{
    /// <summary>The service, or its neutral stand-in where nothing is registered.</summary>
    public static T Of<T>() where T : class => Locator.Inst.GetService<T>() ?? Neutral.Of<T>();

    /// <summary>An object whose class has one public constructor: what isn't given are services.</summary>
    public static T Make<T>(params IEnumerable<object?> given) where T : class =>
        (T)ServiceArgument.Construct(typeof(T), Locator.Inst, [.. given.OfType<object>().Select(ServiceArgument.Of)], Neutral.Of);
}
