/*
 * Checks that the crash report writes nothing before collection is enabled, and then notes an
 * exception once, together with the key and the log line set before it.
 */
namespace Tests.Analytics;

public sealed class CrashReportTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-crashes").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AnExceptionIsNotedOnceWithWhatLedToIt()
    {
        var path = Path.Combine(folder, "crashes.txt");
        using var reports = new CrashlyticsService(path);
        var error = new InvalidOperationException("The tide came in");
        reports.LogException(error);
        Assert.False(File.Exists(path), "Nothing is noted before the player agreed.");
        reports.IsCrashlyticsCollectionEnabled = true;
        reports.SetCustomKey("GameState", "GamePlay");
        reports.Log("A card was played");
        // Log.Exception is not handed the report, yet must reach it; the second call has the same
        // exception object and must add nothing.
        Log.Exception(error);
        Log.Exception(error);
        var text = File.ReadAllText(path);
        // Split gives one part more than there are matches, so two parts mean one note.
        Assert.Equal(2, text.Split("The tide came in").Length);
        Assert.Contains("GameState = GamePlay", text);
        Assert.Contains("A card was played", text);
    }
}
