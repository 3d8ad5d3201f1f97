/// <summary>
/// Marks a type that the service locator hands out, almost always an interface. Until somebody registers the service,
/// <see cref="SeamServices"/> answers for it.
/// </summary>
[AttributeUsage(AttributeTargets.Interface | AttributeTargets.Class, Inherited = false)]
public sealed class GameServiceAttribute : Attribute
{
    /// <summary>Callers expect that this service may be missing, so nothing stands in for it.</summary>
    public bool Optional { get; init; }
}
