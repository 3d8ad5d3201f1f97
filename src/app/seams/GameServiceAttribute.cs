/// <summary>
/// Marks an interface that the service locator hands out. Until somebody builds the service, <see cref="SeamServices"/> answers for it.
/// </summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class GameServiceAttribute : Attribute
{
    /// <summary>Callers expect that this service may be missing, so nothing stands in for it.</summary>
    public bool Optional { get; init; }

    /// <summary>The class that answers while the service is not built; the general <see cref="Neutral"/> answer by default.</summary>
    public Type? Absent { get; init; }
}
