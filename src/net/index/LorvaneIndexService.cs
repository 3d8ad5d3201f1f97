/// <summary>The game's way to the platform's index of services, and a step that tries it out when the configuration asks for that.</summary>
public static partial class LorvaneIndexService
{
    private const string AppId = "lorvane";

    public static IIndexManager Create(Uri indexUri, string appVersion, string installId, string platform, IVexoApplicationConfigNetConfig netConfig,
        IEnvironmentSelector environmentSelector, ISignatureProvider? signatureProvider) =>
        new IndexManager(new DataProvider(netConfig, indexUri, appVersion, installId, platform), new Network(signatureProvider, indexUri));

    public sealed class DataProvider(IVexoApplicationConfigNetConfig netConfig, Uri indexUri, string appVersion, string installId, string platform) : IDataProvider
    {
        private readonly Uri[] indexUris = [indexUri];

        /// <summary>A test address takes the place of the built-in one, also when it comes later.</summary>
        public Uri[] IndexUris => netConfig.LorvaneIndexServiceTestUrl is { Length: > 0 } test ? [new Uri(test)] : indexUris;

        public string AppVersion { get; set; } = appVersion;

        public string Platform { get; set; } = platform;

        public string InstallId { get; set; } = installId;

        public string AppId { get; set; } = LorvaneIndexService.AppId;

        public IDictionary<string, object?>? MetaData { get; set; } = new Dictionary<string, object?>();
    }
}
