public interface IOvmarkEventDataPopulator
{
    void PopulateMissingValues(IDictionary<string, object?> eventData);
}

/// <summary>Adds what every event tells of device, program and player. What an event says itself stays, and is not asked for.</summary>
public sealed class OvmarkEventDataPopulator : IOvmarkEventDataPopulator
{
    private readonly (string Key, Func<object?> Value)[] values;

    public OvmarkEventDataPopulator(ILorvaneAnalyticsV2Service lorvaneAnalyticsService, OvmarkToLorvaneEventAdapter.IDataProvider dataProvider) => values =
    [
        ("country", () => dataProvider.Country),
        ("lang", () => dataProvider.Language),
        ("platform", () => dataProvider.Platform?.ToLowerInvariant()),
        ("os_version", () => dataProvider.OSVersion),
        ("app_version", () => dataProvider.AppVersion),
        ("device_make", () => dataProvider.DeviceMake),
        ("device_type", () => dataProvider.DeviceType?.ToLowerInvariant()),
        ("facebook_id", () => dataProvider.FacebookId),
        ("player_name", () => dataProvider.PlayerName),
        ("device_model", () => dataProvider.DeviceModel),
        ("login_method", () => dataProvider.LoginMethod),
        ("synthetic_id", () => dataProvider.SyntheticId),
        ("device_event_num", () => lorvaneAnalyticsService.GetNextDeviceEventNum()),
        ("account_event_num", () => lorvaneAnalyticsService.GetNextAccountEventNum()),
        ("token_balance", () => dataProvider.TokenBalance),
        ("attr49", () => dataProvider.ClientSessionId),
        ("attr54", () => AccessTokenMark.Of(dataProvider.AccessToken)),
        ("attr57", () => dataProvider.InstallId),
        ("attr55", () => dataProvider.ClubId),
        ("tuid", () => dataProvider.Tuid),
        ("device_token", () => dataProvider.BrontalDeviceToken),
    ];

    public void PopulateMissingValues(IDictionary<string, object?> eventData)
    {
        foreach (var (key, value) in values)
            if (!eventData.ContainsKey(key) && value() is { } known && !(known is string text && string.IsNullOrWhiteSpace(text)))
                eventData.Add(key, known);
    }
}
