namespace Tests;

/// <summary>Lets a test be a player of its own: what it stores is no other test's, and goes with it.</summary>
internal sealed class OwnFolder : IDisposable
{
    private readonly string before = Application.DataFolder;

    public OwnFolder() => Application.DataFolder = Path;

    public string Path { get; } = Directory.CreateTempSubdirectory("lorvane-player").FullName;

    public void Dispose()
    {
        // Nothing is written there any more once the folder has gone.
        GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes();
        Application.DataFolder = before;
        TestFolder.Remove(Path);
    }
}
