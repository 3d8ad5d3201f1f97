namespace Jorn.V1_1.Networking;

/// <summary>The application's general settings.</summary>
[GameService]
public interface IVexoApplicationConfigNetConfig : IBaseNetConfig
{
    /// <summary>Which events about the live configuration are sent, between commas; "all" for all.</summary>
    string KeysForLiveopsAnalytics { get; }
}
