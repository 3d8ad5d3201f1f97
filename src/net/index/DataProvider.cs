namespace Halcyra.IndexService;

/// <summary>Who asks the index service, and where it is.</summary>
public interface IDataProvider
{
    Uri[] IndexUris { get; }

    string AppId { get; }

    string AppVersion { get; }

    string InstallId { get; }

    IDictionary<string, object?>? MetaData { get; }
}

public sealed record DataProvider(Uri[] IndexUris, string InstallId, string AppVersion, string AppId, IDictionary<string, object?>? MetaData) : IDataProvider;
