/// <summary>Asks for a service that may be missing.</summary>
public static class Services
{
    /// <summary>The service, or its neutral stand-in where nothing is registered.</summary>
    public static T Of<T>() where T : class => Locator.Inst.GetService<T>() ?? Neutral.Of<T>();
}
