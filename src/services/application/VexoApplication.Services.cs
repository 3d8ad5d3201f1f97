/// <summary>The application shows its older code the same services that the locator holds.</summary>
public partial class VexoApplication
{
    public event EventHandler<ServiceChangeEventArgs>? ServiceAdded
    {
        add => Locator.Inst.ServiceAdded += value;
        remove => Locator.Inst.ServiceAdded -= value;
    }

    public event EventHandler<ServiceChangeEventArgs>? ServiceRemoved
    {
        add => Locator.Inst.ServiceRemoved += value;
        remove => Locator.Inst.ServiceRemoved -= value;
    }

    public IEnumerable<Type> Services => Locator.Inst.Services;

    public bool HasServiceInstance(Type serviceType) => Locator.Inst.HasServiceInstance(serviceType);

    public object? GetService(Type serviceType) => Locator.Inst.GetService(serviceType);

    /// <summary>A desktop is neither.</summary>
    public static bool IsTablet => false;

    public static bool IsPhone => false;
}
