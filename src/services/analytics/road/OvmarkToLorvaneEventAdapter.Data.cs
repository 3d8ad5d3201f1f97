using Brontal;

public sealed partial class OvmarkToLorvaneEventAdapter
{
    /// <summary>What every event tells of device, program and player.</summary>
    public interface IDataProvider
    {
        string? Country { get; }

        string? Language { get; }

        string? Platform { get; }

        string? OSVersion { get; }

        string? AppVersion { get; }

        string? DeviceMake { get; }

        string? DeviceType { get; }

        string? FacebookId { get; }

        string? PlayerName { get; }

        string? DeviceModel { get; }

        string? LoginMethod { get; }

        string? SyntheticId { get; }

        string? Tuid { get; }

        long TokenBalance { get; }

        string? ClientSessionId { get; }

        string? AccessToken { get; }

        string? ClubId { get; }

        string? InstallId { get; }

        string? BrontalDeviceToken { get; }
    }

    public sealed class DefaultDataProvider(IPlatformInfo platformInfo, IVexoAppInfo appInfo, IAnalyticSessionContext analyticSessionContext,
        IVexoApplicationConfigNetConfig appConfig, IPlayerData playerData, ILorvaneAuthenticationService authService) : IDataProvider
    {
        private const string Unknown = "unknown";
        private const string InstallSuffix = "-iid";

        private string? _installId;
        private string? _tmpSyntheticId;

        public string Country => platformInfo.Country;

        public string Language => platformInfo.Language;

        public string Platform => platformInfo.Platform.ToString();

        public string OSVersion => platformInfo.GetPlatformInfoAsString("operating_system", "");

        public string AppVersion { get; } = appInfo.AppVersion.ToString();

        public string DeviceMake =>
            platformInfo.GetPlatformInfoAsString(platformInfo.Platform == MobilePlatform.Android ? "system/manufacturer" : "hardware", "");

        public string DeviceType => platformInfo.Model;

        public string DeviceModel => platformInfo.Device;

        public string? FacebookId => playerData.facebookId;

        /// <summary>A guest has none.</summary>
        public string? PlayerName => authService.LinkedIdentifiers.Count > 0 ? playerData.playerName : null;

        public string LoginMethod => authService.GetAnalyticLoginTypes();

        /// <summary>The configuration gives one; until then it is made of the installation's.</summary>
        public string? SyntheticId => appConfig.GetConfigurationString("syntheticId", null) is { Length: > 0 } given
            ? given
            : _tmpSyntheticId ??= GuidUtils.CreateSyntheticIdSafeTypedGuid(InstallId, InstallSuffix,
                appConfig.ValueToUseForAnalyticsWhenSyntheticIDIsNull ?? "");

        public string? InstallId => string.IsNullOrEmpty(_installId) ? _installId = platformInfo.InstallId : _installId;

        public string Tuid => OrUnknown(playerData.userId);

        public string AccessToken => OrUnknown(playerData.lorvaneAccessToken);

        public string ClientSessionId => analyticSessionContext.ClientSessionId;

        public string ClubId => OrUnknown(CommonAnalyticsDataHelper.GetClubId());

        public long TokenBalance => playerData.GetCoins();

        public string? BrontalDeviceToken => BrontalServiceFactory.GetServiceIfExists<DeviceTokenProvider>()?.DeviceToken;

        private static string OrUnknown(string? text) => string.IsNullOrEmpty(text) ? Unknown : text;
    }
}
