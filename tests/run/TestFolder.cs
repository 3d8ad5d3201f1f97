namespace Tests;

internal static class TestFolder
{
    /// <summary>The end of the program waits for no disk, so a record may still be written into its folder.</summary>
    public static void Remove(string folder)
    {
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
