using System.Reflection;

/// <summary>
/// Binds each view of a fixed set to a new controller, made from services of the locator. Every feature has a file of this class with one
/// method for each of its views; the method is marked with its row, and the first row that fits a view serves it.
/// </summary>
public sealed partial class ViewManager(IServiceDiscovery serviceDiscovery) : IViewManager
{
    private static readonly (Type Test, MethodInfo Factory)[] Rows =
    [
        .. from method in typeof(ViewManager).GetMethods(BindingFlags.Instance | BindingFlags.NonPublic)
        let row = method.GetCustomAttribute<ViewRowAttribute>()
        where row != null
        orderby row.Number
        select (row.Test ?? method.GetParameters()[0].ParameterType, method),
    ];

    private readonly IServiceDiscovery _serviceDiscovery = serviceDiscovery;

    public void RegisterView(IMonobehaviorView view)
    {
        var factory = Array.Find(Rows, row => row.Test.IsInstanceOfType(view)).Factory;
        if (factory == null)
            HOKU.Error_DEPRECATED($"No such controller for view {view.GetType().FullName}");
        else
            factory.Invoke(this, BindingFlags.DoNotWrapExceptions, null, [view], null);
    }

    private T Get<T>() where T : class => _serviceDiscovery.GetRequiredService<T>();
}

/// <summary>Marks a factory of <see cref="ViewManager"/>. It serves the views of its parameter's type.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ViewRowAttribute(int number) : Attribute
{
    public int Number { get; } = number;

    /// <summary>Where the factory wants a narrower type than it is chosen by.</summary>
    public Type? Test { get; init; }
}
