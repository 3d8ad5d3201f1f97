/// <summary>An address with its values for development, production and a developer's own server. The choice is made at every read.</summary>
public class GameUrl : IGameUrl
{
    private readonly Uri stagingUrl;
    private readonly Uri prodUrl;
    private readonly Uri? localUrl;
    private readonly IEnvironmentSelector environmentSelector;

    public GameUrl(string stagingUrl, string prodUrl, IEnvironmentSelector environmentSelector, IBuildType buildType, string localUrl = "")
    {
        this.stagingUrl = new Uri(stagingUrl);
        this.prodUrl = new Uri(prodUrl);
        this.environmentSelector = environmentSelector;
        BuildType = buildType;
        // Without a local server only its path is left.
        this.localUrl = localUrl.Length == 0 || localUrl[0] == '/' ? null : new Uri(localUrl);
    }

    public string Url => Uri.OriginalString;

    public Uri Uri =>
        localUrl != null && !BuildType.IsFinal() && environmentSelector.IsUsingLocalServer ? localUrl
        : UseProductionUrl ? prodUrl : stagingUrl;

    protected IBuildType BuildType { get; }

    protected virtual bool UseProductionUrl => BuildType.IsFinal() || !BuildType.IsProfile() && environmentSelector.IsProduction;
}

/// <summary>Only final builds count in the production figures.</summary>
public sealed class AnalyticsUrl(string stagingUrl, string prodUrl, IEnvironmentSelector environmentSelector, IBuildType buildType)
    : GameUrl(stagingUrl, prodUrl, environmentSelector, buildType)
{
    protected override bool UseProductionUrl => BuildType.IsFinal();
}
