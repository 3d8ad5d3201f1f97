/*
 * Checks how log lines are formatted, filtered, passed to listeners and governed by stored
 * settings. Lines go in through HOKU or Log, and the ones that get through are read back from
 * host.Entries or from a registered callback. Filter and line origins are static, so a test that
 * changes them through HOKULogger affects whatever runs next until Dispose puts them back. xUnit
 * makes a new instance for each case, which gives each its own GameHost.
 */
namespace Tests.Framework;

public sealed class LogTests : IDisposable
{
    private readonly GameHost host = new();

    public void Dispose()
    {
        Log.Filter = LogType.Log;
        foreach (var type in Enum.GetValues<LogType>())
            Log.SetOrigin(type, LineOrigin.None);
        host.Dispose();
    }

    [Fact]
    public void An_error_line_can_be_read_back()
    {
        // The null among the infos leaves no brackets behind: "a", null, "c" becomes [[a]][[c]],
        // and extraction gives back two infos, not three.
        HOKU.Error("It broke", HOKU.Topic.LIVEOPS, new InvalidOperationException("inside"), "a", null, "c");
        var entry = Assert.Single(host.Entries);
        Assert.Equal(LogType.Exception, entry.Type);
        Assert.EndsWith("[HOKU LIVEOPS ERROR] It broke[[a]][[c]] : (inside)", entry.Message);
        Assert.Contains("InvalidOperationException: inside", entry.StackTrace);
        Assert.Equal(["a", "c"], HOKU.TryExtractLogInfos(entry.Message));
        Assert.EndsWith("It broke", HOKU.RemoveLogInfos(entry.Message));
    }

    /// <summary>
    /// One bracketed word is itself the topic, but after HOKU a lone word isn't enough: "[HOKU x]"
    /// gives NONE.
    /// </summary>
    [Theory]
    [InlineData("no brackets", "NONE")]
    [InlineData("[Foo] bar", "Foo")]
    [InlineData("[HOKU CLUB_RACE WARN] text", "CLUB_RACE")]
    [InlineData("[HOKU x] text", "NONE")]
    public void The_topic_of_a_line_is_found(string line, string topic) => Assert.Equal(topic, HOKU.ExtractTag(line));

    [Fact]
    public void A_listener_hears_other_threads_and_may_log_itself()
    {
        var heard = new List<string>();
        LogCallbacks.LogCallback listener = (text, _, _) =>
        {
            heard.Add($"{text} {Thread.CurrentThread.IsMainThread()}");
            Log.Info("answer");
        };
        // Broken is registered first, so the listener behind it is heard only if an exception
        // doesn't end the round.
        LogCallbacks.Add(Broken);
        LogCallbacks.Add(listener);
        // Adding the same delegate twice has no second effect: each line is expected once, and a
        // single Remove silences it.
        LogCallbacks.Add(listener);
        Log.Info("main");
        var worker = new Thread(static () => Log.Info("worker"));
        worker.Start();
        worker.Join();
        // The worker's line reaches the listener on the main thread. Join makes sure that it is
        // waiting before this frame runs.
        host.Step();
        LogCallbacks.Remove(listener);
        LogCallbacks.Remove(Broken);
        Log.Info("unheard");
        Assert.Equal(["main True", "worker True"], heard);

        static void Broken(string text, string trace, LogType type) => throw new InvalidOperationException();
    }

    [Fact]
    public void Development_builds_keep_how_much_is_logged_and_forget_words_that_nobody_knows()
    {
        // With no level stored, LoadMe settles on Warn, so the Info line below is dropped and the
        // error is the single entry.
        HOKULogger.LoadMe();
        Assert.Equal(HOKULogger.LogLevel.Warn, HOKULogger.LogTypeFilter);
        Log.Info("dropped");
        HOKU.Error("never thrown", HOKU.Topic.MISC);
        Assert.Contains(nameof(Development_builds_keep_how_much_is_logged_and_forget_words_that_nobody_knows), Assert.Single(host.Entries).StackTrace, StringComparison.Ordinal);

        HOKULogger.LogTypeFilter = HOKULogger.LogLevel.Exception;
        HOKULogger.SetStackTraceLevel(LogType.Exception, LineOrigin.None);
        Log.Error("dropped, too");
        // Reading the settings again must bring back what the setters stored, not the Warn
        // default.
        HOKULogger.LoadMe();
        Assert.Equal((HOKULogger.LogLevel.Exception, LineOrigin.None), (HOKULogger.LogTypeFilter, HOKULogger.GetStackTraceLevel(LogType.Exception)));
        Assert.Single(host.Entries);

        // "Loud" is no known level: LoadMe falls back to Warn and deletes the stored key.
        Preferences.SetString("hokuloggerservice.loglevel", "Loud");
        HOKULogger.LoadMe();
        Assert.Equal((HOKULogger.LogLevel.Warn, false), (HOKULogger.LogTypeFilter, Preferences.Has("hokuloggerservice.loglevel")));
    }
}
