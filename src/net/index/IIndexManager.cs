namespace Halcyra.IndexService;

/// <summary>Knows where the platform's services are, and other resources that its index serves.</summary>
public interface IIndexManager
{
    /// <summary>Asks for everything in one request. A failure is logged only.</summary>
    Task FetchResourcesAndEndpoints(params IResourceHandler[]? resourceHandlers);

    Task<EndpointData> GetEndpoint(string? key);

    Task<T> GetResource<T>(IResourceHandler<T> resourceHandler);
}

/// <summary>One resource of the index: its name, the parameters to ask with, and how to read it.</summary>
public interface IResourceHandler
{
    string ResourceName { get; }

    string? GetResourceParametersJson();

    object? DeserializeResource(string json);
}

public interface IResourceHandler<T> : IResourceHandler;
