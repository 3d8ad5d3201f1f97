namespace Halcyra.JointMarketing;

public enum JMDeepLinkStatus
{
    FOUND = 0,
    NOT_FOUND = 1,
    ERROR = 2,
}

/// <summary>A link that a marketing partner has resolved.</summary>
public interface IJointMarketingOneLink
{
    /// <summary>The partner's answer as it came.</summary>
    IReadOnlyDictionary<string, object?> RawData { get; }

    JMDeepLinkStatus Status { get; }

    string DeepLinkValue { get; }

    string MediaSource { get; }

    string Campaign { get; }

    /// <summary>The link led to an installation, and did not open an installed game.</summary>
    bool IsDeferred { get; }
}

public interface IJointMarketingDeepLink
{
    IJointMarketingOneLink OneLink { get; }

    string DeepLinkValue { get; }
}

/// <summary>All links of this run.</summary>
public interface IDeepLinks
{
    event Action<IJointMarketingDeepLink> ReceivedNewDeepLink;

    /// <summary>In the order in which they came.</summary>
    IReadOnlyList<IJointMarketingDeepLink> GetList();

    bool HasDeepLinks { get; }
}
