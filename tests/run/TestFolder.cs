namespace Tests;

internal static class TestFolder
{
    /// <summary>A folder like this one, to be changed without regret.</summary>
    public static string Copy(string folder)
    {
        var copy = Directory.CreateTempSubdirectory("lorvane-copy").FullName;
        foreach (var inner in Directory.GetDirectories(folder, "*", SearchOption.AllDirectories))
            Directory.CreateDirectory(Path.Combine(copy, Path.GetRelativePath(folder, inner)));
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            File.Copy(file, Path.Combine(copy, Path.GetRelativePath(folder, file)));
        return copy;
    }

    /// <summary>The same while somebody writes there; whatever he is just writing is waited for.</summary>
    public static string CopyInUse(string folder)
    {
        GamePrefs.LetWritersEnd();
        for (var patience = 200; ; patience--)
            try
            {
                return Copy(folder);
            }
            catch (IOException) when (patience > 0)
            {
                Thread.Sleep(10);
            }
    }

    /// <summary>The end of the program waits for no disk, so a record may still be written into its folder.</summary>
    public static void Remove(string folder)
    {
        // Or else its writer complains while the next test runs.
        GamePrefs.LetWritersEnd();
        for (var patience = 200; ; patience--)
            try
            {
                Directory.Delete(folder, true);
                return;
            }
            catch (IOException) when (patience > 0)
            {
                Thread.Sleep(10);
            }
    }
}
