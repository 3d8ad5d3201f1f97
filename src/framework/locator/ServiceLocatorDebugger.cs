/*
 * Listens to the two construction events of a locator and writes a line for each, with a depth
 * counter that gives the indent. It relies on each begin being followed by its end, and listens
 * until it is disposed.
 */
namespace Halcyra.Utils.ServiceLocator;

/// <summary>Logs every construction, indented by its depth.</summary>
public class ServiceLocatorDebugger : IDisposable
{
    private readonly IServiceFactoryInsights serviceFactory;
    private bool alreadyDisposed;
    private int constructionDepth;

    public ServiceLocatorDebugger(IServiceFactoryInsights serviceFactory)
    {
        this.serviceFactory = serviceFactory;
        serviceFactory.BeginningServiceConstruction += LogBegin;
        serviceFactory.EndingServiceConstruction += LogEnd;
    }

    public void Dispose() => Dispose(true);

    protected virtual void Dispose(bool disposing)
    {
        if (!alreadyDisposed && disposing)
        {
            serviceFactory.BeginningServiceConstruction -= LogBegin;
            serviceFactory.EndingServiceConstruction -= LogEnd;
        }
        alreadyDisposed = true;
    }

    private void LogBegin(Type type)
    {
        // Raised before the line is written and lowered after the end line, so both lines of one
        // construction match: one blank for the outermost, two for a service built within it.
        constructionDepth++;
        LogLine("Begin_Construct", type);
    }

    private void LogEnd(Type type)
    {
        LogLine("End___Construct", type);
        constructionDepth--;
    }

    private void LogLine(string step, Type type) => Log.Info($"[SERVICE DEBUGGER] {step}:{new string(' ', constructionDepth)}{type.Name}");
}
