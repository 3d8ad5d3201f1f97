namespace Brontal;

/// <summary>All behaviours by priority; equal ones in the order in which they came.</summary>
public static class ServiceBehaviourRegister
{
    private static IServiceBehaviour[] behaviours = [];

    static ServiceBehaviourRegister() => FrameSystems.AddReset(UnRegisterAll);

    public static void Add(IServiceBehaviour behaviour) => behaviours = [.. behaviours.Append(behaviour).OrderBy(static known => known.Priority)];

    public static void Remove(IServiceBehaviour behaviour) => behaviours = [.. behaviours.Where(known => known != behaviour)];

    /// <summary>Stays as it is when somebody comes or goes meanwhile.</summary>
    public static IServiceBehaviour[] GetAll() => behaviours;

    public static void UnRegisterAll() => behaviours = [];
}
