using System.Diagnostics;

namespace Halcyra.Networking;

internal interface INetworkTester
{
    /// <summary>The mode that answers first; null when none does.</summary>
    Task<NetworkMode?> TryDetectFastestNetworkMode();
}

/// <summary>Sends one request in each mode at the same time. The plain mode gets a head start.</summary>
internal sealed class NetworkTester(Uri? testUri, float biasTowardDefault) : INetworkTester
{
    public async Task<NetworkMode?> TryDetectFastestNetworkMode()
    {
        if (testUri == null)
            return null;
        using var plain = new Test(testUri, NetworkMode.Default);
        using var ipv4 = await HostNames.OtherIPv4Address(testUri.Host) == null ? null : new Test(testUri, NetworkMode.ForceIPv4);
        List<Test> running = [.. new[] { plain, ipv4 }.OfType<Test>()];
        while (running.Count > 0)
        {
            await Task.WhenAny(running.Select(static test => test.Done));
            var ended = running.First(static test => test.Done.IsCompleted);
            running.Remove(ended);
            if (ended.Seconds == null)
                continue;
            if (ended == ipv4 && running.Contains(plain))
                await Turns.Wait(biasTowardDefault, () => plain.Done.IsCompleted);
            return plain.Seconds - biasTowardDefault <= (ipv4?.Seconds ?? double.MaxValue) ? NetworkMode.Default : ended.Mode;
        }
        return null;
    }

    /// <summary>Disposing it calls off a request that is still under way.</summary>
    private sealed class Test : IDisposable
    {
        private readonly HttpClientRequest request;

        public Test(Uri uri, NetworkMode mode)
        {
            Mode = mode;
            // A connection that is still open says nothing of the next one.
            request = new HttpClientRequest(uri) { Mode = mode, IsFresh = true };
            Done = Run();
        }

        public NetworkMode Mode { get; }

        public Task Done { get; }

        public double? Seconds { get; private set; }

        public void Dispose() => request.Abort();

        private async Task Run()
        {
            var start = Stopwatch.GetTimestamp();
            try
            {
                using var response = await request.GetResponseAsync();
                Seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
            }
            catch (WebRequestException error)
            {
                error.Response?.Dispose();
            }
        }
    }
}
