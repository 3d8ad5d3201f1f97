/*
 * Keeps deserialized resources by request and lets callers share a fetch that is still running.
 * GetResource looks in resources first, then goes through Retrieve to Refresh, which separates
 * what is under way from what Fetch has to ask for; Keep stores each result. GetEndpoint is a
 * lookup in one such resource. Both dictionaries are used without locks, so calls and their
 * continuations have to stay on one thread.
 */
namespace Halcyra.IndexService;

/// <summary>Keeps what the index service answered, and never asks for the same thing twice at a time. Main thread only.</summary>
public sealed class IndexManager : IIndexManager
{
    private readonly IDataProvider dataProvider;
    private readonly IResourceProvider resourceProvider;
    /// <summary>
    /// A value can be null, or the plain JSON text if deserializing failed, so readers check the
    /// type.
    /// </summary>
    private readonly Dictionary<ResourceRequest, object?> resources = [];
    private readonly Dictionary<ResourceRequest, Task> underWay = [];

    public IndexManager(IDataProvider dataProvider, INetwork network) : this(dataProvider, new HttpResourceProvider(dataProvider, network))
    {
    }

    public IndexManager(IDataProvider dataProvider, IResourceProvider resourceProvider)
    {
        this.dataProvider = Validation.CheckNotNull(dataProvider, nameof(dataProvider));
        this.resourceProvider = Validation.CheckNotNull(resourceProvider, nameof(resourceProvider));
    }

    public async Task FetchResourcesAndEndpoints(params IResourceHandler[]? resourceHandlers)
    {
        try
        {
            // Goes straight to Refresh, which does not look at resources, so entries already kept
            // are fetched again and overwritten.
            await Refresh([.. resourceHandlers ?? [], new EndpointsResourceHandler(dataProvider.InstallId)]);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    public async Task<EndpointData> GetEndpoint(string? key)
    {
        Validation.CheckString(key, nameof(key));
        var endpoints = await GetResource(new EndpointsResourceHandler(dataProvider.InstallId));
        return endpoints.TryGetValue(key, out var endpoint) ? endpoint : throw new EndpointForKeyDoesNotExist(key);
    }

    public async Task<T> GetResource<T>(IResourceHandler<T> resourceHandler)
    {
        var request = ResourceRequest.Of(Validation.CheckNotNull(resourceHandler, nameof(resourceHandler)));
        if (!resources.ContainsKey(request))
            await Retrieve(resourceHandler);
        // A finished Retrieve does not prove that there is a value: the answer may have lacked the
        // name, or the fetch of another caller, whose failure is not passed on, may have failed.
        if (!resources.TryGetValue(request, out var resource))
            throw new NoResourceRetrievedException();
        // Null matches no T, and text kept after a failed read matches only string or its base
        // types; the rest ends in the exception.
        return resource is T value
            ? value
            : throw new ResourceForKeyIsDifferentType($"{request.Name} : expected({typeof(T).Name}) : actual({resource?.GetType().Name})");
    }

    private async Task Retrieve(IResourceHandler handler)
    {
        try
        {
            await Refresh([handler]);
        }
        catch (Exception error)
        {
            throw new NoResourceRetrievedException(error);
        }
    }

    private async Task Refresh(IResourceHandler[] handlers)
    {
        var wanted = handlers.Select(static handler => (Request: ResourceRequest.Of(handler), Handler: handler)).ToArray();
        // Both arrays must be filled before Fetch adds its own requests to underWay, or this call
        // would wait for itself. With A under way and B new, others holds A's task and missing
        // holds B. Distinct is there because requests of one fetch share a task.
        var others = wanted.Select(one => underWay.GetValueOrDefault(one.Request)).OfType<Task>().Distinct().ToArray();
        var missing = wanted.Where(one => !underWay.ContainsKey(one.Request)).ToArray();
        if (missing.Length > 0)
            await Fetch(missing);
        foreach (var other in others)
            await other;
    }

    private async Task Fetch((ResourceRequest Request, IResourceHandler Handler)[] missing)
    {
        // Whoever waits for this fetch hears of its end only; its failure is its own caller's.
        var end = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // No await lies between the check in Refresh and this, so on one thread no second caller
        // can start the same fetch.
        foreach (var (request, _) in missing)
            underWay[request] = end.Task;
        try
        {
            var texts = await resourceProvider.GetResources([.. missing.Select(static one => one.Request)]);
            foreach (var (request, handler) in missing)
                Keep(request, handler, texts);
        }
        finally
        {
            // This runs after a failure too, or later callers would wait for a task that never
            // ends. Removing comes before SetResult, so an ended task is not found here.
            foreach (var (request, _) in missing)
                underWay.Remove(request);
            end.SetResult();
        }
    }

    private void Keep(ResourceRequest request, IResourceHandler handler, IReadOnlyDictionary<string, string> texts)
    {
        // A name without an answer leaves an older value in place and does not stop the other
        // resources from being kept.
        if (!texts.TryGetValue(request.Name, out var text))
        {
            Log.Error($"[IndexManager] resource response was null or empty. ({request.Name})");
            return;
        }
        try
        {
            resources[request] = handler.DeserializeResource(text);
        }
        catch (Exception error)
        {
            Log.Error($"[IndexManager] Failed to deserialize resource:{request.Name}, json:{text}, error:{error.Message}");
            // Keeping the text marks the request as answered, so GetResource reports a wrong type
            // instead of fetching again.
            resources[request] = text;
        }
    }
}

/// <summary>The same resource asked with other parameters is another one.</summary>
public readonly record struct ResourceRequest(string Name, string? ParametersJson)
{
    /// <summary>
    /// Parameters are compared as text, so the same ones in another order make another key.
    /// </summary>
    public static ResourceRequest Of(IResourceHandler handler) => new(handler.ResourceName, handler.GetResourceParametersJson());
}

/// <summary>Gives the JSON text of each resource by its name.</summary>
public interface IResourceProvider
{
    Task<IReadOnlyDictionary<string, string>> GetResources(ResourceRequest[] requests);
}

/// <summary>
/// Has a cause when the fetch threw, and none when it ended without leaving an entry.
/// </summary>
public sealed class NoResourceRetrievedException(Exception? cause = null) : Exception("Unable to retrieve endpoints.", cause);

public sealed class EndpointForKeyDoesNotExist(string key) : Exception(key);

public sealed class ResourceForKeyIsDifferentType(string message) : Exception(message);
