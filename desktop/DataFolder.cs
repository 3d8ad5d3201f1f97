using Engine;

namespace Desktop;

/// <summary>The folder of everything that a player keeps.</summary>
internal static class DataFolder
{
    public static void Open(string? wanted)
    {
        var folder = Path.GetFullPath(wanted ?? Path.Combine(Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Lorvane"));
        try
        {
            Directory.CreateDirectory(folder);
            var probe = Path.Combine(folder, ".probe");
            // A full disk lets a file be made but not filled.
            File.WriteAllBytes(probe, new byte[4096]);
            File.Delete(probe);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new ComplaintException($"The game cannot keep anything in {folder}: {e.Message}", e);
        }
        Application.DataFolder = folder;
    }
}
