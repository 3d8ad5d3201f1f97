public sealed class LorvaneUrls : ILorvaneUrls
{
    private readonly IEnvironmentSelector environmentSelector;
    private readonly IBuildType buildType;
    private readonly IGameUrl zozNetworkRequestBase;
    private readonly IGameUrl currentTime;
    private readonly IGameUrl liveOps;
    private readonly IGameUrl analyticsEndpoint;
    private readonly IGameUrl amazonAppPage;
    private readonly IGameUrl androidAppPage;
    private readonly IGameUrl iosAppPage;
    private readonly IGameUrl index;
    private readonly IGameUrl indexService;

    public LorvaneUrls(IEnvironmentSelector environmentSelector, IBuildType buildType)
    {
        this.environmentSelector = environmentSelector;
        this.buildType = buildType;
        var settings = DeploymentSettings.Inst;
        zozNetworkRequestBase = OfBackend("/rest/lorvane/");
        currentTime = OfBackend("/rest/currenttime");
        liveOps = OfBackend("/rest/lorvane/liveops/compressed", "/rest/lorvane/liveops");
        analyticsEndpoint = new AnalyticsUrl(LORVANELEADERBOARD_ANALTYICS_URL_DEV, LORVANELEADERBOARD_ANALTYICS_URL, environmentSelector, buildType);
        amazonAppPage = Everywhere($"amzn://apps/android?p={settings.packageId}");
        androidAppPage = Everywhere($"market://details?id={settings.packageId}");
        iosAppPage = Everywhere($"itms-apps://itunes.apple.com/app/id{settings.appleStoreId}");
        index = OfBackend("/rest/index");
        indexService = new GameUrl(LORVANE_INDEX_SERVICE_URL_DEV, LORVANE_INDEX_SERVICE_URL, environmentSelector, buildType, environmentSelector.LocalURL);
    }

    public static string LORVANE_INDEX_SERVICE_URL => DeploymentSettings.Inst.indexService;

    public static string LORVANE_INDEX_SERVICE_URL_DEV => DeploymentSettings.Inst.indexServiceDev;

    public static string LORVANELEADERBOARD_BASEURL => DeploymentSettings.Inst.backend;

    public static string LORVANELEADERBOARD_BASEURL_DEV => DeploymentSettings.Inst.backendDev;

    public static string LORVANELEADERBOARD_ANALTYICS_URL => DeploymentSettings.Inst.analytics;

    public static string LORVANELEADERBOARD_ANALTYICS_URL_DEV => DeploymentSettings.Inst.analyticsDev;

    public string ZOZNetworkRequestBase => zozNetworkRequestBase.Url;

    public string CurrentTime => currentTime.Url;

    public string LiveOps => liveOps.Url;

    public string AnalyticsEndpoint => analyticsEndpoint.Url;

    public string AmazonAppPage => amazonAppPage.Url;

    public string AndroidAppPage => androidAppPage.Url;

    public string IosAppPage => iosAppPage.Url;

    public Uri Index => index.Uri;

    public Uri IndexService => indexService.Uri;

    private GameUrl OfBackend(string path, string? localPath = null) =>
        new(LORVANELEADERBOARD_BASEURL_DEV + path, LORVANELEADERBOARD_BASEURL + path, environmentSelector, buildType,
            environmentSelector.LocalURL + (localPath ?? path));

    private GameUrl Everywhere(string url) => new(url, url, environmentSelector, buildType);
}
