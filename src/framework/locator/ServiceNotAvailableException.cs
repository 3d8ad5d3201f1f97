/*
 * Thrown by GetRequiredService when there is no service to return, and given the chain of
 * requesters as it passes through ServiceFactory.Construct.
 */
using System.Globalization;

namespace Halcyra.Utils.ServiceLocator;

public class ServiceNotAvailableException : Exception
{
    public ServiceNotAvailableException() : base("Service Not Found")
    {
    }

    public ServiceNotAvailableException(string message) : base(message)
    {
    }

    public ServiceNotAvailableException(Type serviceType)
        : base(string.Format(CultureInfo.CurrentCulture, "Service '{0}' Not Found", serviceType.FullName))
    {
    }

    /// <summary>The services that could not be made without it, the one that asked first.</summary>
    public IList<Type> AskedBy { get; } = [];

    /// <summary>
    /// With B and then A in the list, the text starts "Asked for by B, for A: ".
    /// </summary>
    public override string ToString() =>
        AskedBy.Count == 0 ? base.ToString() : $"Asked for by {string.Join(", for ", AskedBy.Select(static type => type.Name))}: {base.ToString()}";
}
