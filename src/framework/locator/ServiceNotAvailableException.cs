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
}
