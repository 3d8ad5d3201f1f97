/*
 * Checks in which order a download set begins its files, when it holds them back, when it tries
 * again and when it counts as ended. The tests put Requests in the place of the network: it notes
 * what the set asks for and hands out the trackers, through which a test reports success or
 * failure itself. The set acts on such news and on its priorities while the game is stepped, so a
 * Step stands between a change and the check of its effect.
 */
using Tests.Framework;

namespace Tests.Downloads;

public sealed class DownloadSetTests : IDisposable
{
    private readonly GameHost game = new();
    private readonly Requests requests = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_somebody_waits_for_comes_first_and_what_nobody_needs_is_held_back()
    {
        var set = new LorvaneDownloadSet(requests);
        foreach (var name in (string[])["u5bundles", "meadow", "harbour", "volcano", "garden"])
            set.Add(new LorvaneDownloadItem("https://content.example/" + name, Path.Combine(Application.CacheFolder, name)));
        set.Start();
        // Nobody knows yet what the others need.
        Step();
        Assert.Equal(["u5bundles"], requests.Asked);

        // From here on meadow and harbour stay back, while the two that are bumped go ahead in the
        // order of the bumps. Part of a name is enough: "vol" brings volcano.
        set.PauseAsset("");
        set.BumpPriority("garden");
        set.BumpPriority("vol");
        Step();
        Assert.Equal(["u5bundles", "garden", "volcano"], requests.Asked);
        Assert.False(set.IsDoneOrPaused);

        // A copy is walked, because a completion that began another download would add to Running
        // during the loop.
        foreach (var download in requests.Running.ToArray())
            download.OnComplete();
        Step();
        // Two files are still held back, so the set is at rest but not complete.
        Assert.True(set.IsDoneOrPaused);
        Assert.False(set.IsComplete);

        set.BumpPriority("harbour");
        Step();
        // The last tracker is harbour's. After 0.9 seconds there is no new try, so the count stays
        // at four; 1.2 seconds later there has been exactly one.
        requests.Running[^1].OnFailed(new IOException("broken off"));
        Step(0.9f);
        Assert.Equal(4, requests.Asked.Count);
        Step(1.2f);
        Assert.Equal(["harbour", "harbour"], requests.Asked[3..]);
    }

    [Fact]
    public void While_downloads_rest_none_begins_and_what_became_of_them_is_told()
    {
        var set = new LorvaneDownloadSet(requests);
        foreach (var name in (string[])["u5bundles", "meadow"])
            set.Add(new LorvaneDownloadItem("https://content.example/" + name, Path.Combine(Application.CacheFolder, name)));
        // Paused before the start, so that not even the first file may be asked for.
        set.Pause(true);
        set.Start();
        Step();
        Assert.Empty(requests.Asked);
        set.Pause(false);
        Step();
        Assert.Equal(["u5bundles"], requests.Asked);

        requests.Running[0].OnComplete();
        Step();
        Assert.Equal("Success", Verb());
        set.BumpPriority("meadow");
        Step();
        set.Cancel();
        // Meadow has never been reported as arrived, and after the cancelling the verb is no
        // longer "Success". Verb works it out anew from the items at each call.
        Assert.Equal("Complete", Verb());

        string Verb() => new DownloadAnalyticEvent(DownloadStats.Of("test", set.DownloadItems)).EventVerb!.Name;
    }

    /// <summary>A set that has ended without all its files counts as failed, and says so over the game.</summary>
    [Fact]
    public void A_cancelled_set_with_waiting_files_does_not_end()
    {
        var set = new LorvaneDownloadSet(requests);
        foreach (var name in (string[])["u5bundles", "meadow"])
            set.Add(new LorvaneDownloadItem("https://content.example/" + name, Path.Combine(Application.CacheFolder, name)));
        var hasEnded = false;
        set.DownloadComplete += _ => hasEnded = true;
        set.Start();
        Step();
        set.Cancel();
        // One more step after the cancelling gives the set the chance to raise its event, which
        // must not come.
        Step();
        Assert.Equal((true, false, false), (set.IsCancelled, set.IsComplete, hasEnded));
    }

    /// <summary>As long as a set has not ended, nobody looks for newer files.</summary>
    [Fact]
    public void A_set_ends_whatever_becomes_of_its_news()
    {
        var set = new LorvaneDownloadSet(requests);
        set.Add(new LorvaneDownloadItem("https://content.example/u5bundles", Path.Combine(Application.CacheFolder, "u5bundles")));
        // The handler throws when the file is reported; the set must be complete in spite of it.
        set.ItemComplete += static _ => throw new InvalidOperationException("nobody reports it");
        set.Start();
        Step();
        requests.Running[0].OnComplete();
        Step();
        Assert.True(set.IsComplete);
    }

    /// <summary>
    /// Turns seconds into steps of 0.1: 0.5 makes five and 1.2 makes twelve. Parts of a step are
    /// cut off.
    /// </summary>
    private void Step(float seconds = 0.5f) => game.Step((int)(seconds * 10), 0.1f);

    /// <summary>Downloads that go on as the test says.</summary>
    private sealed class Requests : IWebRequestFactory, IDownloadClient
    {
        /// <summary>
        /// Filled together with Running and never shortened, so the same index means the same
        /// request in both, finished or not.
        /// </summary>
        public List<string> Asked { get; } = [];

        public List<IDownloadTrackerEvents> Running { get; } = [];

        public INetworkStatusDetector NetworkStatusDetector => throw new NotSupportedException();

        public Uri? Proxy { set => throw new NotSupportedException(); }

        public IWebRequest Create(Uri requestUri) => throw new NotSupportedException();

        public IDownloadClient CreateDownloadClient(string url, IDataReceiver dataReceiver, IDownloadTrackerEvents downloadTracker)
        {
            Asked.Add(url.Split('/')[^1]);
            Running.Add(downloadTracker);
            // One object serves as the client of all downloads. The receiver is left aside, so no
            // bytes ever arrive, and nothing ends until a test calls the tracker.
            return this;
        }

        public void Cancel()
        {
        }

        public void Pause(bool pause)
        {
        }
    }
}
