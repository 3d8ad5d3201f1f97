/*
 * Keeps one status and one mode for the game's requests, fed from two sides: NotifyRequestResult
 * counts what ordinary requests report, and a search asks the INetworkTester for a mode that
 * answers. Both end in Count, which moves CurrentStatus through SetStatus, and Announce tells the
 * handlers while the detector is enabled. The detector's own handler comes first in that list: an
 * announced Uncertain starts a search after a delay. CurrentStatus also moves while disabled, so
 * it can differ from notifiedStatus, which holds what the handlers were last told.
 */
namespace Halcyra.Networking;

/// <summary>
/// Learns from the game's own requests whether the network is there. After a failure it looks, in growing intervals, for a mode that
/// works. Disabled, it only counts. Main thread only.
/// </summary>
public sealed class NetworkStatusDetector : INetworkStatusDetector, IEnableable, IDisposable
{
    private readonly Config config;
    private readonly INetworkTester networkTester;
    private EventHandler<NetworkStatus>? onStatusSet;
    private NetworkStatus? notifiedStatus;
    private bool enabled;
    private bool disposed;

    public NetworkStatusDetector(Config config) : this(config, new NetworkTester(config.TestUri, config.BiasTowardDefault))
    {
    }

    internal NetworkStatusDetector(Config config, INetworkTester networkTester)
    {
        this.config = config;
        this.networkTester = networkTester;
        onStatusSet = (_, status) =>
        {
            if (status == NetworkStatus.Uncertain)
                _ = SearchForWorkingNetworkModeAfterDelay(config.UncertaintyResolutionDelay);
        };
    }

    public event EventHandler<NetworkStatus> CurrentStatusChanged
    {
        add
        {
            onStatusSet += value;
            if (enabled)
                value(this, CurrentStatus);
        }
        remove => onStatusSet -= value;
    }

    public NetworkMode CurrentMode { get; private set; }

    public NetworkStatus CurrentStatus { get; private set; }

    public int NumConsecutiveFailures { get; private set; }

    public bool IsTesting { get; private set; }

    public bool IsPendingTesting { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (disposed || enabled == value)
                return;
            // Set before announcing, because the detector's own handler starts a search only when
            // enabled: the Uncertain told on disabling starts none, while the one told on first
            // enabling, with notifiedStatus still null, does.
            enabled = value;
            if (enabled)
                Announce(CurrentStatus);
            else if (notifiedStatus is not (null or NetworkStatus.Uncertain))
                Announce(NetworkStatus.Uncertain);
        }
    }

    public void NotifyRequestResult(IWebRequest request, ObservedWebRequestResult result)
    {
        // A late result from a mode that has been left says nothing about the present one.
        if (request.Mode == CurrentMode)
            Count(result);
    }

    public void LookNow() => _ = SearchSafely();

    public void Dispose()
    {
        // Must come first, as the setter ignores a disposed detector.
        Enabled = false;
        disposed = true;
    }

    private void Count(ObservedWebRequestResult result)
    {
        if (result == ObservedWebRequestResult.Succeeded)
        {
            NumConsecutiveFailures = 0;
            SetStatus(NetworkStatus.Online);
        }
        else if (result == ObservedWebRequestResult.Failed)
        {
            // With a limit of 3, the first failure after a success gives Uncertain, the second
            // changes nothing and the third gives Offline. A canceled request counts neither way.
            if (NumConsecutiveFailures++ == 0)
                SetStatus(NetworkStatus.Uncertain);
            if (NumConsecutiveFailures >= config.NumFailsForOffline)
                SetStatus(NetworkStatus.Offline);
        }
    }

    private void SetStatus(NetworkStatus status)
    {
        if (CurrentStatus == status)
            return;
        CurrentStatus = status;
        if (enabled)
            Announce(status);
    }

    private void Announce(NetworkStatus status)
    {
        if (notifiedStatus == status)
            return;
        notifiedStatus = status;
        Guard.Run(() => onStatusSet?.Invoke(this, status));
    }

    private async Task SearchForWorkingNetworkModeAfterDelay(IEndlessValueSequence delays)
    {
        if (IsPendingTesting || IsTesting || !enabled)
            return;
        IsPendingTesting = true;
        await Turns.Wait(delays.GetNextValue(), () => disposed);
        IsPendingTesting = false;
        await SearchSafely();
    }

    private async Task SearchSafely()
    {
        try
        {
            await SearchForWorkingNetworkMode();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private async Task SearchForWorkingNetworkMode()
    {
        if (IsTesting || !enabled || CurrentStatus == NetworkStatus.Online)
            return;
        IsTesting = true;
        NetworkMode? fastest;
        try
        {
            fastest = await networkTester.TryDetectFastestNetworkMode();
        }
        finally
        {
            // Cleared before the next wait is planned below, which would otherwise return at once.
            IsTesting = false;
        }
        if (!enabled)
            return;
        if (fastest is { } mode)
        {
            // Set before Count, so that handlers told of Online already read the new mode.
            CurrentMode = mode;
            Count(ObservedWebRequestResult.Succeeded);
            return;
        }
        Count(ObservedWebRequestResult.Failed);
        // If Count has just announced Uncertain, a wait may already be pending, and this call then
        // returns.
        await SearchForWorkingNetworkModeAfterDelay(config.OfflineRetryDelay);
    }

    /// <summary>Times are in seconds. Without a test address every search fails.</summary>
    public sealed record Config(Uri? TestUri)
    {
        public IEndlessValueSequence UncertaintyResolutionDelay { get; init; } = new EndlessValueSequence(1, 20, 2.5f);

        public IEndlessValueSequence OfflineRetryDelay { get; init; } = new EndlessValueSequence(5, 30, 5);

        /// <summary>
        /// In seconds: with 0.1, a plain answer after 0.35 still beats an IPv4 answer after 0.30,
        /// as 0.25 is less than 0.30.
        /// </summary>
        public float BiasTowardDefault { get; init; } = 0.1f;

        public int NumFailsForOffline { get; init; } = 3;
    }
}
