using Halcyra.JointMarketing;

namespace Brontal.Attribution;

/// <summary>The partner who knows through which advertisement a player came.</summary>
public interface IAttributionVendor
{
    /// <summary>A short link has been resolved.</summary>
    event Action<IJointMarketingOneLink> DeepLinkReceived;

    /// <summary>By which the partner knows this device.</summary>
    string Id { get; }

    string SdkVersion { get; }

    void SetCustomerUserId(string userId);

    void SetAdditionalData(IReadOnlyDictionary<string, string> customData);

    /// <summary>Whether the partner may tell others.</summary>
    void SetSharing(bool isAllowed);

    void SendEvent(string eventName, IReadOnlyDictionary<string, string> values);

    /// <summary>Resolves it, if it is one of the partner's short links.</summary>
    void OpenLink(Uri link);
}

/// <summary>There is no such partner on a desktop. This stands in for him: it keeps nothing, and resolves the short links that the game opens.</summary>
public sealed class AttributionVendor : IAttributionVendor
{
    private const string ShortLinkHost = "go.lorvane.example";
    private const string ValueKey = "deep_link_value";

    public event Action<IJointMarketingOneLink>? DeepLinkReceived;

    public static IAttributionVendor Instance { get; set; } = new AttributionVendor();

    public string Id => "(desktop)";

    public string SdkVersion => "0.0.0";

    public void SetCustomerUserId(string userId)
    {
    }

    public void SetAdditionalData(IReadOnlyDictionary<string, string> customData)
    {
    }

    public void SetSharing(bool isAllowed)
    {
    }

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string> values)
    {
    }

    public void OpenLink(Uri link)
    {
        if (!link.Host.Equals(ShortLinkHost, StringComparison.OrdinalIgnoreCase))
            return;
        var values = new Dictionary<string, object?>();
        foreach (var part in link.Query.TrimStart('?').Split('&'))
            if (part.Split('=', 2) is [var key, var value])
                values[key] = Uri.UnescapeDataString(value);
        if (values.ContainsKey(ValueKey))
            DeepLinkReceived?.Invoke(new ShortLink(values));
    }

    private sealed record ShortLink(IReadOnlyDictionary<string, object?> RawData) : IJointMarketingOneLink
    {
        public JMDeepLinkStatus Status => JMDeepLinkStatus.FOUND;

        public string DeepLinkValue => Text(ValueKey);

        public string MediaSource => Text("pid");

        public string Campaign => Text("c");

        public bool IsDeferred => false;

        private string Text(string key) => RawData.GetValueOrDefault(key) as string ?? "";
    }
}
