using Engine;

namespace Desktop;

/// <summary>The folder of everything that a player keeps.</summary>
internal static class DataFolder
{
    public static void Open(string? wanted, Uri? backend)
    {
        var folder = PlaceOf(wanted, backend);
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

    /// <summary>Progress belongs to one server: another one that doesn't know the player would take it back.</summary>
    public static string PlaceOf(string? wanted, Uri? backend)
    {
        if (wanted != null)
            return Path.GetFullPath(wanted);
        var own = Path.Combine(Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Lorvane");
        return backend == null ? own : Path.Combine(own, "servers", $"{backend.IdnHost.Replace(':', '.')}-{backend.Port}");
    }
}
