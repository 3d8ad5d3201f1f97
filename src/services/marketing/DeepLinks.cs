/*
 * Collects the links that the attribution vendor resolves and hands them to the game. Add drops
 * what wasn't found, keeps the rest in a static list, tells the report callback and then raises
 * the event. The event doesn't repeat earlier links, so a late listener must also read GetList.
 */
using Brontal.Attribution;

namespace Halcyra.JointMarketing;

/// <summary>A restart of the game keeps the links of this run.</summary>
public sealed class DeepLinks : IDeepLinks, IDisposable
{
    private static readonly List<IJointMarketingDeepLink> Received = [];

    private readonly Action<IJointMarketingOneLink> report;

    static DeepLinks() => FrameSystems.AddReset(Received.Clear);

    /// <param name="report">Hears of each link that comes from now on.</param>
    public DeepLinks(Action<IJointMarketingOneLink> report)
    {
        this.report = report;
        AttributionVendor.Instance.DeepLinkReceived += Add;
    }

    public event Action<IJointMarketingDeepLink>? ReceivedNewDeepLink;

    public bool HasDeepLinks => Received.Count > 0;

    /// <summary>
    /// A copy, so a link that arrives while a caller walks the list doesn't break his loop.
    /// </summary>
    public IReadOnlyList<IJointMarketingDeepLink> GetList() => [.. Received];

    public void Dispose() => AttributionVendor.Instance.DeepLinkReceived -= Add;

    private void Add(IJointMarketingOneLink oneLink)
    {
        if (oneLink.Status != JMDeepLinkStatus.FOUND)
        {
            Log.Error($"[JointMarketing] Deeplink has an error status = {oneLink.Status}");
            return;
        }
        var link = new JointMarketingDeepLink(oneLink);
        // Kept before anybody is told, so a listener that asks GetList finds it there.
        Received.Add(link);
        report(oneLink);
        Guard.Run(() => ReceivedNewDeepLink?.Invoke(link));
    }

    private sealed record JointMarketingDeepLink(IJointMarketingOneLink OneLink) : IJointMarketingDeepLink
    {
        public string DeepLinkValue => OneLink.DeepLinkValue;
    }
}
